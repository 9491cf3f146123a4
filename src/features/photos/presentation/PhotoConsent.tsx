/*
 * Shows whether the customer has agreed to the use of the photos, with a switch for those who may
 * record it and a plain sentence for the others. It keeps no state of its own: the caller passes
 * the answer in and learns of a wished change through onChanged.
 */
import verifiedUser from 'icon:verified_user';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';

interface PhotoConsentProps {
  given: boolean;
  onChanged: (given: boolean) => void;
  /**
   * Disables the switch, so that no second change is begun while the caller is still at work on
   * one.
   */
  busy: boolean;
}

/** Whether the customer has agreed to photos of the vehicle in the showcase. */
export function PhotoConsent({ given, onChanged, busy }: PhotoConsentProps) {
  // Without this right no switch is drawn, so onChanged can't be called.
  const mayRecord = useRight(RolePermissions.canToggleSharedHistory);
  return (
    <SectionCard title="Müşteri onayı" icon={verifiedUser}>
      <Text color={rvTokens.textSecondary}>
        Araç kişisel bir veridir. Müşteri "fotoğraflarımı kullanabilirsiniz" demeden hiçbir kare vitrine çıkmaz. Onay
        her zaman geri alınabilir; geri alındığı anda kareler vitrinden düşer.
      </Text>
      {mayRecord ? (
        <SwitchTile
          flush
          title={given ? 'Müşteri onay verdi' : 'Müşteri onayı yok'}
          value={given}
          onChanged={onChanged}
          enabled={!busy}
          dataKey="showcase-consent"
        />
      ) : (
        <Text weight={700}>
          {given ? 'Onay var.' : 'Onay yok — «Ortak araç geçmişi ve fotoğraf rızası» yetkisi olanlar kaydedebilir.'}
        </Text>
      )}
    </SectionCard>
  );
}
