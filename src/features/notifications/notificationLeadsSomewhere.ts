import { decideAppRoute } from '~/core/router/decideAppRoute';
import type { InAppNotification } from '~/domain/entities/InAppNotification';

/** Whether a tap in the inbox opens another page than the inbox. */
export const notificationLeadsSomewhere = ({ route }: InAppNotification): boolean =>
  route !== undefined && decideAppRoute(route, '/notifications').move !== 'stay';
