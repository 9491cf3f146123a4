import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { joined } from '~/core/utils/joined';
import type { PartGroup } from '~/domain/entities/PartGroup';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { bestOfferText, priceRangeText } from '../supplierTexts';
import { OfferRow } from './OfferRow';
import classes from './PartGroupCard.module.css';

interface PartGroupCardProps {
  group: PartGroup;
  canOrder: boolean;
}

/** One part, with who has it for how much. */
export function PartGroupCard({ group, canOrder }: PartGroupCardProps) {
  const { name, partNumber, partNumberNormalized, brand, offers } = group;
  const best = bestOfferText(group);
  return (
    <Card padding={14} dataKey={`part-group-${partNumberNormalized}`}>
      <h3 className={classes.name}>{name}</h3>
      <Note>{joined([partNumber, brand])}</Note>
      {best && (
        <div
          className={classes.best}
          style={{ background: tintedCard(SignalColor.green, 0.08) }}
          data-key={`part-best-${partNumberNormalized}`}
        >
          <Text weight={800} color={accentText(SignalColor.green)}>
            {best}
          </Text>
          <Note>{priceRangeText(group)}</Note>
        </div>
      )}
      <ul className={classes.offers}>
        {offers.map((offer) => (
          <OfferRow key={offer.productId} offer={offer} canOrder={canOrder} />
        ))}
      </ul>
      <Note faint>KDV dahil</Note>
    </Card>
  );
}
