import add from 'icon:add';
import type { ReactNode } from 'react';
import { Button } from '~/ui/Button';
import { EmptyArt } from './EmptyArt';
import { MessageView } from './MessageView';

interface EmptyStateProps {
  icon: string;
  title: ReactNode;
  subtitle?: string;
  /** The button shows only with both its label and `onAction`. */
  actionLabel?: string;
  onAction?: () => void;
  actionIcon?: string;
  /** A drawing in place of the one made of `icon`, such as `<BosPlaka />`. */
  art?: ReactNode;
  dataKey?: string;
}

/** Stands in the place of a list that has no entries. */
export function EmptyState({
  icon,
  title,
  subtitle,
  actionLabel,
  onAction,
  actionIcon = add,
  art = <EmptyArt icon={icon} />,
  dataKey,
}: EmptyStateProps) {
  return (
    <MessageView
      art={art}
      title={title}
      text={subtitle}
      action={
        actionLabel &&
        onAction && (
          <Button icon={actionIcon} onPressed={onAction} dataKey="empty-state-action">
            {actionLabel}
          </Button>
        )
      }
      dataKey={dataKey}
    />
  );
}
