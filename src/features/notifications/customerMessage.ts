import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Business } from '~/domain/entities/Business';
import type { Customer } from '~/domain/entities/Customer';
import { givenName } from '~/domain/entities/customerName';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import type { NotificationSettings } from '~/features/settings/notificationSettings';
import { AppConstants } from './AppConstants';

const texts: Readonly<Record<NotificationTemplateType, string>> = {
  vehicleReceived:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınızı teslim aldık. Her adımda sizi bilgilendireceğiz. Takip: {trackingUrl}',
  inspectionCompleted:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınızın ön kontrolü tamamlandı. Tahmini teslim: {estimatedDeliveryDate}.',
  extraCostApproval:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınızda ek işlem/parça ihtiyacı çıktı. Onayınız olmadan işlem yapmayız; detay için sizi arayacağız.',
  waitingParts:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınızın parçası tedarikte. Parça ulaşır ulaşmaz devam edeceğiz; anlayışınız için teşekkürler.',
  workStarted: '{businessName}: Merhaba {customerName}, {plate} plakalı aracınızın işlemlerine başladık.',
  workCompleted:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınızın işlemleri tamamlandı. Son kontrollerin ardından teslim için haber vereceğiz.',
  vehicleReady:
    '{businessName}: Müjde {customerName}! {plate} plakalı aracınız teslime hazır. Kalan ödeme: {remainingAmount} TL. Sizi bekliyoruz.',
  paymentReminder:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınız için kalan ödemeniz {remainingAmount} TL. Uygun olduğunuzda tamamlayabilirsiniz, teşekkür ederiz.',
  delivered:
    '{businessName}: {customerName}, {plate} plakalı aracınızı teslim ettik. Bizi tercih ettiğiniz için teşekkürler — yolunuz açık olsun!',
};

interface MessageSubject {
  readonly order: ServiceOrder;
  readonly business?: Business;
  readonly customer?: Customer;
  readonly vehicle?: Vehicle;
  readonly settings: NotificationSettings;
  /** Whether somebody who may see amounts can say what is still to be paid. */
  readonly knowsRest: boolean;
  readonly today: Temporal.PlainDate;
}

const textsWithoutAmount: typeof texts = {
  ...texts,
  vehicleReady: '{businessName}: Müjde {customerName}! {plate} plakalı aracınız teslime hazır. Sizi bekliyoruz.',
  paymentReminder:
    '{businessName}: Merhaba {customerName}, {plate} plakalı aracınız için kalan ödemenizi uygun olduğunuzda tamamlayabilirsiniz, teşekkür ederiz.',
};

const namesAmount = (text: string) => /\{(tutar|remainingAmount)\}/.test(text);

/** What the customer is told in the workshop's own words, else in ours, ready to be sent. */
export function customerMessage(type: NotificationTemplateType, subject: MessageSubject): string {
  const { order, business, customer, vehicle, settings, knowsRest, today } = subject;
  const own = business?.messageTemplates[NotificationTemplateType[type].wire]?.trim() ?? '';
  const isPriced = Boolean(order.laborAmount || order.partsAmount);
  const remaining = knowsRest && isPriced ? ServiceOrder.remainingAmount(order) : undefined;
  const ours = (remaining === undefined ? textsWithoutAmount : texts)[type];
  // Without its amount, little may be left of a text of the workshop's own.
  const words = remaining === undefined && namesAmount(own) ? ours : own || ours;
  const delivery = order.estimatedDeliveryAt && IstanbulTime.day(order.estimatedDeliveryAt);
  const isAhead = delivery !== undefined && Temporal.PlainDate.compare(delivery, today) >= 0;
  const message = AppConstants.fillTemplate(words + AppConstants.messageFooter, {
    businessName: business?.name,
    customerName: givenName(customer?.fullName) || 'Değerli Müşterimiz',
    plate: vehicle?.plateDisplay ?? '',
    estimatedDeliveryDate: isAhead ? FormatUtils.date(delivery) : 'belirlenecek',
    remainingAmount: remaining === undefined ? '' : FormatUtils.count(remaining),
  });
  const signature = settings.signatureEnabled && settings.signatureText.trim();
  return signature ? `${message}\n\n${signature}` : message;
}

/** What stands in the message once a template is filled in anew: whatever somebody has typed there stays. */
export const nextMessage = (typed: string, writtenByApp: string, template: string): string =>
  typed === writtenByApp ? template : typed;
