/*
 * Reads how many active bookings the reply to saving the booking settings reports, and picks the
 * Turkish message to show afterwards.
 */
import { dataObject, onlyInteger, onlyObject } from '~/core/utils/json';

export interface BookingSettingsSaveResult {
  /** Bookings that still count, whatever was changed. */
  readonly activeBookings: number;
}

export const BookingSettingsSaveResult = {
  // A top-level active_bookings wins over the one dataObject finds; without a whole number in the
  // chosen value the count is 0.
  fromReply: (body: unknown): BookingSettingsSaveResult => ({
    activeBookings: onlyInteger(onlyObject(body)?.active_bookings ?? dataObject(body).active_bookings) ?? 0,
  }),

  /** `hasClosed`: the calendar was on before. */
  message: ({ activeBookings }: BookingSettingsSaveResult, hasClosed: boolean): string =>
    hasClosed && activeBookings > 0
      ? `Takvimi kapatmak mevcut ${activeBookings} randevuyu iptal etmez; gerekirse tek tek iptal edin.`
      : 'Takvim ayarları kaydedildi. Vitrininiz birkaç saniye içinde güncellenir.',
};
