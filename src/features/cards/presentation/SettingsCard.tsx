/*
 * Explains in fixed text what a scanned card's page reveals and what it withholds. It takes no
 * props, reads no provider and offers nothing to switch, so the wording doesn't follow the card
 * page by itself: whoever changes what that page shows has to change these sentences too.
 */
import visibility from 'icon:visibility';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';

/** What strangers and customers see of a vehicle when they scan its card. */
export function SettingsCard() {
  return (
    <SectionCard title="Kart sayfası ne gösterir" icon={visibility} dataKey="card-page-scope">
      <Stack gap={10}>
        <p>
          Kartı okutan kişi işletmenizin adını ve iletişim düğmelerini, aracın marka ve modelini (plakanın yalnız il
          kodu) ve sıradaki bakımları görür.
        </p>
        <Text color={rvTokens.textMuted}>
          Servis geçmişi, açık iş, bakiye ve tutar kart sayfasında hiç gösterilmez. Müşteriniz işini sizin gönderdiğiniz
          takip bağlantısından izler. Plakanın son 3 karakteri yalnız aracı müşteri hesabına eklemek için sorulur.
        </Text>
      </Stack>
    </SectionCard>
  );
}
