import { AppSettings } from '~/core/constants/AppSettings';

interface MessageDetails {
  businessName?: string;
  customerName: string;
  plate: string;
  estimatedDeliveryDate: string;
  remainingAmount: string;
}

export const AppConstants = {
  /** Stands in a message until it is sent: only then does the order get its link. */
  trackingMarker: '[takip linki gönderirken eklenir]',

  /** Ends every message to a customer. */
  get messageFooter(): string {
    return ` — Ravelo ile gönderildi · ${AppSettings.webSite}`;
  },

  /** Fills in a customer message. Placeholders may be Turkish, as in "{plaka}", or the app's own, as in "{plate}". */
  fillTemplate(template: string, details: MessageDetails): string {
    const { businessName = 'Servisiniz', customerName, plate, estimatedDeliveryDate, remainingAmount } = details;
    const trackingUrl = AppConstants.trackingMarker;
    const texts = new Map(
      Object.entries({
        isletme: businessName,
        businessName,
        musteri: customerName,
        customerName,
        plaka: plate,
        plate,
        tarih: estimatedDeliveryDate,
        estimatedDeliveryDate,
        tutar: remainingAmount,
        remainingAmount,
        takip_linki: trackingUrl,
        trackingUrl,
      }),
    );
    return template.replace(/\{(\w+)\}/g, (placeholder, name) => texts.get(name) ?? placeholder);
  },
};
