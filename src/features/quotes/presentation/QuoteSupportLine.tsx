import { AppSettings } from '~/core/constants/AppSettings';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from '~/ui/Text';

/** Where to turn to when a customer's request is more than a nuisance. */
export function QuoteSupportLine() {
  return (
    <Text size={13} color={rvTokens.textMuted} dataKey="quote-ugc-support">
      {`Acil bir durum için: ${AppSettings.supportEmail} ya da Ayarlar > Destek > Canlı destek. Bildirimler en geç 24 saat içinde incelenir.`}
    </Text>
  );
}
