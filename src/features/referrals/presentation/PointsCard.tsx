import star from 'icon:star';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { rewardPointsProvider } from '~/features/providers/rewards';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';

/** Everybody sees the balance; the owner can spend it. */
export function PointsCard({ isOwner }: { isOwner: boolean }) {
  const router = useRouter();
  return (
    <Loaded compact source={rewardPointsProvider} placeholder={null} failedTitle="Puanlar yüklenemedi">
      {({ balance }) => (
        <Card color={tintedCard(SignalColor.green, 0.08)}>
          <ListTile
            icon={<Icon path={star} color={accentText(SignalColor.green)} />}
            title={<b>Puanlarım</b>}
            subtitle={isOwner && "Hediye Dükkanı'nda kullanın"}
            trailing={
              <Text size={20} weight={800} color={accentText(SignalColor.green)}>
                {FormatUtils.count(balance)} Puan
              </Text>
            }
            onTap={isOwner ? () => void router.push('/rewards/points') : undefined}
          />
        </Card>
      )}
    </Loaded>
  );
}
