import type { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

const templates: Readonly<Record<ServiceOrderStatus, NotificationTemplateType>> = {
  received: 'vehicleReceived',
  inspection: 'inspectionCompleted',
  waitingCustomerApproval: 'extraCostApproval',
  waitingParts: 'waitingParts',
  inProgress: 'workStarted',
  ready: 'vehicleReady',
  delivered: 'delivered',
  canceled: 'paymentReminder',
};

/** What a customer is usually told about an order in this status. */
export const statusMessageTemplate = (status: ServiceOrderStatus): NotificationTemplateType => templates[status];
