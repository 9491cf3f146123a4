import type { InAppNotification } from '~/domain/entities/InAppNotification';
import { decideAppRoute } from './decideAppRoute';

/** Whether a tap in the inbox opens another page than the inbox. */
export const notificationLeadsSomewhere = ({ route }: InAppNotification): boolean =>
  route !== undefined && decideAppRoute(route, '/notifications').move !== 'stay';
