import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useIsOwner } from '~/features/auth/useIsOwner';
import { LockedPage } from '~/shared/widgets/LockedPage';

interface OwnerOnlyProps {
  title: string;
  /** Tells everybody else why there is nothing to see. */
  reason: string;
  children: ReactNode;
}

/** Keeps a page, and whatever it would load, from all but the workshop's owner. */
export function OwnerOnly({ title, reason, children }: OwnerOnlyProps) {
  const isOwner = useIsOwner();
  const hasBusiness = useWatch(currentBusinessProvider, (business) => business !== undefined);
  if (isOwner && hasBusiness) return children;
  return <LockedPage title={title} heading="Bu bölüm işletme sahibine özeldir" subtitle={reason} />;
}
