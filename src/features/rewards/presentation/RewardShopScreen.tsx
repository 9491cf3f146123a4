import chevronRight from 'icon:chevron_right';
import info from 'icon:info';
import inventory from 'icon:inventory_2';
import star from 'icon:star-fill';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { rewardPointsProvider, rewardShopProvider } from '~/features/providers/rewards';
import { Loaded } from '~/shared/widgets/Loaded';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Together } from '~/shared/widgets/Together';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { visibleShopItems } from '../visibleShopItems';
import { OwnerOnly } from './OwnerOnly';
import { ShopItems } from './ShopItems';

const TITLE = 'Hediye Dükkanı';

/** Where the owner turns the workshop's points into gifts. */
export const RewardShopScreen = () => (
  <OwnerOnly title={TITLE} reason="Hediye talepleri yalnızca Patron rolü tarafından oluşturulabilir.">
    <Shop />
  </OwnerOnly>
);

function Shop() {
  const { value: points } = useWatch(rewardPointsProvider);
  const sellsHardware = useWatch(currentBusinessProvider, (business) => business?.hardwareOrders);
  return (
    <Scaffold title={TITLE} contentWidth={760}>
      <Together sources={[rewardPointsProvider, rewardShopProvider]} placeholder={<CentredProgress />}>
        <Loaded compact source={rewardPointsProvider} failedTitle="Puanlar yüklenemedi">
          {({ balance }) => <Balance points={balance} />}
        </Loaded>
        <RequestsTile />
        {points && (
          <Loaded compact source={rewardShopProvider}>
            {(items) => <ShopItems items={visibleShopItems(items)} balance={points.balance} />}
          </Loaded>
        )}
        {sellsHardware && <HardwareNote />}
      </Together>
    </Scaffold>
  );
}

const Balance = ({ points }: { points: number }) => (
  <Card color={tintedCard(SignalColor.green, 0.1)}>
    <ListTile
      icon={<Icon path={star} color={SignalColor.green} />}
      title={
        <RvSplitWrap>
          <b>Kullanılabilir Puan</b>
          <Text size={20} weight={800} color={accentText(SignalColor.green)}>
            {FormatUtils.count(points)} Puan
          </Text>
        </RvSplitWrap>
      }
    />
  </Card>
);

function RequestsTile() {
  const router = useRouter();
  return (
    <Card>
      <ListTile
        icon={<Icon path={inventory} color={SignalColor.blue} />}
        title={<b>Hediye Taleplerim</b>}
        subtitle="Taleplerinizin durumunu takip edin"
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/rewards/redemptions')}
      />
    </Card>
  );
}

const HardwareNote = () => (
  <Card color={tintedCard(SignalColor.amber, 0.1)}>
    <ListTile
      icon={<Icon path={info} color={SignalColor.amber} />}
      title={<b>Donanım ürünleri puanla alınamaz</b>}
      subtitle="Tablet, yazıcı ve terminal paketleri için satış ekibimizle iletişime geçin."
    />
  </Card>
);
