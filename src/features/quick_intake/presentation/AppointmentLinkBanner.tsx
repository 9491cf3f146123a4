/*
 * Shows one of two notes above an intake that comes from an appointment request. The caller
 * decides which one by `linked`; nothing is looked up here.
 */
import link from 'icon:link';
import linkOff from 'icon:link_off';
import { SignalColor } from '~/core/theme/SignalColor';
import { TintedNote } from './TintedNote';

/** Tells what the order will do to the appointment request that it comes from. */
export function AppointmentLinkBanner({ linked }: { linked: boolean }) {
  if (linked) {
    return (
      <TintedNote color={SignalColor.green} icon={link} dataKey="intake-appointment-banner">
        Randevu talebinden iş emri açıyorsunuz. Kaydedince talep "Kazanıldı" olur ve iş emrine bağlanır.
      </TintedNote>
    );
  }
  // Reached when the member may not answer appointments: the order still opens, but the request
  // stays as it is for somebody else to settle.
  return (
    <TintedNote color={SignalColor.orange} icon={linkOff} dataKey="intake-appointment-unlinked">
      Randevu talebinden iş emri açıyorsunuz. Randevuya cevap yetkiniz olmadığı için talep iş emrine bağlanmaz ve
      müşteriye bildirim gitmez; talebi yetkili kişi sonuçlandırır.
    </TintedNote>
  );
}
