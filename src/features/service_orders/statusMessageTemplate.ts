import type { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

const templates: Partial<Record<ServiceOrderStatus, NotificationTemplateType>> = {
  received: 'vehicleReceived',
  inspection: 'inspectionCompleted',
  waitingCustomerApproval: 'extraCostApproval',
  waitingParts: 'waitingParts',
  inProgress: 'workStarted',
  ready: 'vehicleReady',
  delivered: 'delivered',
};

/**
 * What a customer is usually told about an order in this status; nothing about one that was canceled, and owes nothing.
 */
export const statusMessageTemplate = (status: ServiceOrderStatus): NotificationTemplateType | undefined =>
  templates[status];
