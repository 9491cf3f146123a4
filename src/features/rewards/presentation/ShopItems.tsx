import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { RewardShopItem } from '~/domain/entities/RewardShopItem';
import type { GiftShipping } from '~/domain/repositories/RewardsRepository';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { giftRequestsProvider, giveUpGift, requestGift } from '../giftRequestsProvider';
import { RedeemSheet } from './RedeemSheet';
import classes from './Rewards.module.css';
import { ShopItemCard } from './ShopItemCard';

interface ShopItemsProps {
  items: readonly RewardShopItem[];
  /** In points. */
  balance: number;
}

/** What the workshop can have for its points. */
export function ShopItems({ items, balance }: ShopItemsProps) {
  const context = useAppContext();
  const requests = useWatch(giftRequestsProvider);
  const { save } = useSave();
  if (items.length === 0) return <Text dataKey="reward-shop-empty">Şu an dükkânda ürün yok.</Text>;

  const redeem = async (item: RewardShopItem) => {
    const begun = requests.find(({ itemId }) => itemId === item.id);
    const answer = await showAppSheet<GiftShipping | 'givenUp'>(context, <RedeemSheet item={item} begun={begun} />);
    if (answer === 'givenUp') await save(() => giveUpGift(context, begun!), { failed: errorText });
    else if (answer) await save(() => requestGift(context, item, answer), { changesData: false, failed: errorText });
  };
  // The points for it may be gone already: only the next attempt tells.
  const isUnanswered = (item: RewardShopItem) =>
    requests.some(({ itemId, isUnanswered }) => isUnanswered && itemId === item.id);
  // One after the other: the balance has to tell first what is left.
  const isSending = requests.some(({ sending }) => sending);
  return (
    <div className={classes.shop}>
      {items.map((item) => (
        <ShopItemCard
          key={item.id}
          item={item}
          affordable={balance >= item.pointsCost || isUnanswered(item)}
          onTap={isSending ? undefined : () => void redeem(item)}
        />
      ))}
    </div>
  );
}
