import { AppSettings } from '~/core/constants/AppSettings';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from '~/ui/Text';

/** Where to turn to when what a customer has written is more than a nuisance. */
export function SupportLine({ dataKey }: { dataKey?: string }) {
  return (
    <Text size={13} color={rvTokens.textMuted} dataKey={dataKey}>
      {`Acil bir durum için: ${AppSettings.supportEmail} ya da Ayarlar > Destek > Canlı destek. Bildirimler en geç 24 saat içinde incelenir.`}
    </Text>
  );
}
