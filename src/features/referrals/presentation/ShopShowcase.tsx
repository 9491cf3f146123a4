/*
 * Shows a few rewards from the shop with their price in points, as a way into the shop. The list
 * comes from the shop's provider and passes through visibleShopItems before it is cut to length.
 */
import redeem from 'icon:redeem';
import star from 'icon:star-fill';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { rewardShopProvider } from '~/features/providers/rewards';
import { visibleShopItems } from '~/features/rewards/visibleShopItems';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Icon } from '~/ui/Icon';
import classes from './Referrals.module.css';

/**
 * An upper limit: with three items to show, three chips appear.
 */
const MOST_SHOWN = 4;

/** A taste of what the points can buy. */
export function ShopShowcase() {
  const router = useRouter();
  // Loading, failure without a value and an empty shop all end as an empty list, and the card is
  // then left out.
  const { value = [] } = useWatch(rewardShopProvider);
  // The cut comes last, so an item that visibleShopItems drops does not use up one of the four
  // places.
  const items = visibleShopItems(value).slice(0, MOST_SHOWN);
  if (items.length === 0) return null;
  // Shared by the chips and the button: a chip leads to the shop as a whole, not to its own item.
  const open = () => void router.push('/rewards/shop');
  return (
    <SectionCard title="Puanla Neler Alınır?" icon={redeem}>
      <div className={classes.strip}>
        {items.map(({ id, name, pointsCost }) => (
          <Chip
            key={id}
            icon={<Icon path={star} size={18} color={SignalColor.green} />}
            label={`${name} • ${FormatUtils.count(pointsCost)}`}
            onTap={open}
          />
        ))}
      </div>
      <div className={classes.more}>
        <Button variant="text" onPressed={open}>
          Hediye Dükkanı'na git
        </Button>
      </div>
    </SectionCard>
  );
}
