import { findEnum } from '~/core/utils/enums';
import { onlyText } from '~/core/utils/json';
import { ServiceOrderStatus } from './ServiceOrderStatus';

/** None for a status that this version of the app does not know. */
export function parseOrderStatus(value: unknown): ServiceOrderStatus | undefined {
  return findEnum(ServiceOrderStatus, onlyText(value));
}
