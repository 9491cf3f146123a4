/*
 * Draws a padded card with a heading row, an optional subtitle and a body. The title with its icon
 * and the `trailing` part are the two children of one `RvSplitWrap`, which sets them at opposite
 * edges. The body is handed on through `Parts`.
 */
import type { ReactNode } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { AccentColor } from '~/core/theme/SignalColor';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Parts } from '~/ui/Parts';
import { RvSplitWrap } from './RvSplitWrap';
import classes from './SectionCard.module.css';

interface SectionCardProps {
  title: string;
  icon: string;
  iconColor?: AccentColor;
  subtitle?: string;
  /** Beside the title, or below it where the line is too narrow. */
  trailing?: ReactNode;
  children: ReactNode;
  dataKey?: string;
}

/** One block of a detail page. */
export function SectionCard({
  title,
  icon,
  iconColor = rvTokens.infoText,
  subtitle,
  trailing,
  children,
  dataKey,
}: SectionCardProps) {
  // `trailing` and `subtitle` get their wrappers only when given, so neither leaves an empty
  // element behind. An empty subtitle counts as absent.
  return (
    <Card padding={16} dataKey={dataKey}>
      <RvSplitWrap>
        <h2 className={classes.title}>
          <Icon path={icon} size={20} color={iconColor} />
          <span>{title}</span>
        </h2>
        {trailing && <div className={classes.trailing}>{trailing}</div>}
      </RvSplitWrap>
      {subtitle && <p className={classes.subtitle}>{subtitle}</p>}
      <div className={classes.content}>
        <Parts>{children}</Parts>
      </div>
    </Card>
  );
}
