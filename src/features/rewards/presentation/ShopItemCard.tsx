import devices from 'icon:devices';
import giftCard from 'icon:featured_seasonal_and_gifts';
import redeem from 'icon:redeem';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { RewardShopItem } from '~/domain/entities/RewardShopItem';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import classes from './Rewards.module.css';

const ICONS: Readonly<Record<string, string>> = { donanim: devices, hediyelik: giftCard };

interface ShopItemCardProps {
  item: RewardShopItem;
  affordable: boolean;
  onTap?: () => void;
}

export const ShopItemCard = ({
  item: { name, description, category, pointsCost },
  affordable,
  onTap,
}: ShopItemCardProps) => (
  <Card onTap={affordable ? onTap : undefined}>
    <div className={classes.item}>
      <Icon path={ICONS[category] ?? redeem} size={30} color={affordable ? SignalColor.orange : rvTokens.textMuted} />
      <Text weight={800} maxLines={2}>
        {name}
      </Text>
      <div className={classes.description}>
        <Note faint maxLines={3}>
          {description}
        </Note>
      </div>
      <Text weight={800} color={affordable ? accentText(SignalColor.green) : rvTokens.textMuted}>
        {FormatUtils.count(pointsCost)} Puan
      </Text>
      {!affordable && (
        <Text size={13} weight={700} color={accentText(SignalColor.red)}>
          Yetersiz puan
        </Text>
      )}
    </div>
  </Card>
);
