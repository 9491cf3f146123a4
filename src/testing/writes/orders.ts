import { ApiBoardVisibilityRepository } from '~/data/api/ApiBoardVisibilityRepository';
import { ApiCollectionsRepository } from '~/data/api/ApiCollectionsRepository';
import { ApiIntakeChecklistRepository } from '~/data/api/ApiIntakeChecklistRepository';
import { ApiNotificationRepository } from '~/data/api/ApiNotificationRepository';
import { ApiPaymentLinkRepository } from '~/data/api/ApiPaymentLinkRepository';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import { ApiTrackingRepository } from '~/data/api/ApiTrackingRepository';
import { TemplatedOrderRepository } from '~/data/api/TemplatedOrderRepository';
import { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { edited, type Writes } from './Writes';

const orders = new ApiServiceOrderRepository();
const tracking = new ApiTrackingRepository();
const collections = new ApiCollectionsRepository();
const day = (text: string) => Temporal.PlainDate.from(text);
const key = { idempotencyKey: 'k' };
const order = ServiceOrder.fromJson({ id: 167, vehicle_id: 28, intake_at: '2026-10-01T08:00:00Z' });
const message = CustomerNotification.fromJson({
  service_order_id: 167,
  channel: 'whatsapp',
  template_type: 'delivered',
});
const answers = [{ label: 'Kilometre', value: '90000' }];

export const writes: Writes = {
  sets: {
    'BoardVisibilityRepository.setHidden': () => new ApiBoardVisibilityRepository().setHidden(order, true),
    'TrackingRepository.createTrackingLink': () => tracking.createTrackingLink('167'),
    'TrackingRepository.updateAvailability': () => tracking.updateAvailability('busy'),
  },
  creates: {
    'ServiceOrderRepository.createOrder': () => orders.createOrder(order, key),
    'TemplatedOrderRepository.createOrder': () => new TemplatedOrderRepository(orders, 1).createOrder(order, key),
  },
  edits: {
    'CollectionsRepository.updateCollection': edited({
      read: async () => (await collections.getDashboard()).overdueOrders[0]!,
      save: (order, known) => collections.updateCollection(order, known),
      entered: [{ dueDate: day('2020-02-03') }, { dueDate: day('2020-02-04') }, { collectionStatus: 'promised' }],
      told: 'Vade «04.02.2020»',
    }),
    'ServiceOrderRepository.#missing': edited({
      read: async () => (await orders.findOrder('167'))!,
      save: (order, known) => orders.updateOrder(order, known),
      entered: [
        { internalNotes: 'Anahtar bizde', photoConsent: true },
        { internalNotes: 'Anahtar onda' },
        { plannedWork: 'Balata' },
      ],
      told: 'İç notlar «Anahtar onda»',
    }),
  },
  once: {
    'ServiceOrderRepository.#enter': () =>
      orders.changeOrder('167', (now) => ({ ...now, status: 'delivered', deliveredToName: 'Ali Er' })),
  },
  removes: {
    'TrackingRepository.revokeTrackingLink': () => tracking.revokeTrackingLink('167'),
  },
  takes: {
    'CollectionsRepository.sendReminder': () => collections.sendReminder({ id: '100', reminderCount: 0 }),
    'IntakeChecklistRepository.submitChecklist': () =>
      new ApiIntakeChecklistRepository().submitChecklist('167', { answers, customerSigned: true, damageMarks: [] }),
    'NotificationRepository.addNotification': () => new ApiNotificationRepository().addNotification(message, []),
    'PaymentLinkRepository.createPaymentLink': () => new ApiPaymentLinkRepository().createPaymentLink('100', 50, []),
  },
};
