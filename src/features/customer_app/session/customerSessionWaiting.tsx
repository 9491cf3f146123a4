import type { ReactNode } from 'react';
import { CentredProgress } from '~/ui/CentredProgress';
import { CustomerAccountUnread } from './CustomerAccountUnread';
import type { CustomerSessionState } from './CustomerSessionController';

/** Stands in the place of a vehicle owner's page until it is known whose it is; none when that is settled. */
export function customerSessionWaiting({ account, loading, unread }: CustomerSessionState): ReactNode {
  if (account) return undefined;
  if (loading) return <CentredProgress />;
  return unread ? <CustomerAccountUnread /> : undefined;
}
