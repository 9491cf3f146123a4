import { expect, test } from 'vitest';
import type { JsonObject } from '~/core/utils/json';
import { Business } from '~/domain/entities/Business';
import { Customer } from '~/domain/entities/Customer';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Vehicle } from '~/domain/entities/Vehicle';
import type { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { AppConstants } from './AppConstants';
import { customerMessage, nextMessage } from './customerMessage';

const subject: Parameters<typeof customerMessage>[1] = {
  order: ServiceOrder.fromJson({ labor_amount: 1500.5, estimated_delivery_at: '2025-03-07T22:30:00Z' }),
  business: Business.fromJson({
    name: 'Aydın Oto',
    message_templates: {
      vehicle_ready: '  ',
      delivered: ' {isletme}: {plaka} sizde, {musteri}. ',
      work_completed: "İş bitti! Borcunuz {tutar} TL'dir.\nKalan: {remainingAmount} TL\n{isletme}",
    },
  }),
  customer: Customer.fromJson({ full_name: 'Ayşe $& Kaya' }),
  vehicle: Vehicle.fromJson({ plate_display: '34 ABC 123' }),
  settings: { defaultChannel: 'whatsapp', kvkkGuard: true, signatureEnabled: true, signatureText: ' ' },
  knowsRest: true,
  today: Temporal.PlainDate.from('2025-03-08'),
};
const withAmounts = (amounts: JsonObject) => ({ order: ServiceOrder.fromJson(amounts) });

test.each<[string, NotificationTemplateType, Partial<typeof subject>, string]>([
  ['with the day in Istanbul, also on that day', 'inspectionCompleted', {}, 'Tahmini teslim: 08.03.2025.'],
  ['without a day', 'inspectionCompleted', withAmounts({}), 'Tahmini teslim: belirlenecek.'],
  [
    'without a day that is over',
    'inspectionCompleted',
    { today: Temporal.PlainDate.from('2025-03-09') },
    'Tahmini teslim: belirlenecek.',
  ],
  ['in our words for want of own ones', 'vehicleReady', {}, 'Müjde Ayşe $& Kaya! 34 ABC 123'],
  ['to nobody known', 'vehicleReady', { customer: undefined }, 'Müjde Değerli Müşterimiz!'],
  ['with the amount', 'paymentReminder', {}, 'kalan ödemeniz 1.501 TL.'],
  ['that all is paid', 'vehicleReady', withAmounts({ parts_amount: 90, paid_amount: 90 }), 'Kalan ödeme: 0 TL.'],
  ['before there is a price', 'vehicleReady', withAmounts({ paid_amount: 90 }), 'teslime hazır. Sizi bekliyoruz. —'],
  ['by who does not know the rest', 'vehicleReady', { knowsRest: false }, 'teslime hazır. Sizi bekliyoruz. —'],
  ['that is a reminder of an amount withheld', 'paymentReminder', withAmounts({}), 'aracınız için kalan ödemenizi'],
  [
    'in our words where own ones name an amount withheld',
    'workCompleted',
    { knowsRest: false },
    'işlemleri tamamlandı.',
  ],
  ['in own words that name none', 'delivered', { knowsRest: false }, '34 ABC 123 sizde'],
  ['with room for the link', 'vehicleReceived', {}, `Takip: ${AppConstants.trackingMarker} — Ravelo`],
])('a message %s', (_, type, changes, part) => {
  expect(customerMessage(type, { ...subject, ...changes })).toContain(part);
});

test("the workshop's own words end as ours do, with its signature", () => {
  const own = `Aydın Oto: 34 ABC 123 sizde, Ayşe $& Kaya.${AppConstants.messageFooter}`;
  expect(customerMessage('delivered', subject)).toBe(own);
  const settings = { ...subject.settings, signatureText: ' Aydın Oto • 0212 ' };
  expect(customerMessage('delivered', { ...subject, settings })).toBe(`${own}\n\nAydın Oto • 0212`);
});

test.each([
  ['an empty field', '', '', 'Hazır'],
  ['its former text', 'Alındı', 'Alındı', 'Hazır'],
  ['nothing that was typed, not even before there was a template', 'Ayşe Hanım,', '', 'Ayşe Hanım,'],
])('a template takes the place of %s', (_, typed, written, next) => {
  expect(nextMessage(typed, written, 'Hazır')).toBe(next);
});
