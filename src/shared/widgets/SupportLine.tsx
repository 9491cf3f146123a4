import { AppSettings } from '~/core/constants/AppSettings';
import { Note } from '~/ui/Note';

/** Where to turn to when what a customer has written is more than a nuisance. */
export function SupportLine({ dataKey }: { dataKey?: string }) {
  return (
    <Note faint dataKey={dataKey}>
      {`Acil bir durum için: ${AppSettings.supportEmail} ya da Ayarlar > Destek > Canlı destek. Bildirimler en geç 24 saat içinde incelenir.`}
    </Note>
  );
}
