import { SignalColor } from '~/core/theme/SignalColor';
import type { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { offerBadges, offerFacts, offerPrice } from '../quoteTexts';
import classes from './quotes.module.css';

interface QuoteOfferChoiceProps {
  offer: QuoteOffer;
  isMonthly: boolean;
  enabled: boolean;
  /** None for an offer that can't be chosen. */
  onAccept?: () => void;
}

export function QuoteOfferChoice({ offer, isMonthly, enabled, onAccept }: QuoteOfferChoiceProps) {
  const { id, businessName, note } = offer;
  const badges = offerBadges(offer);
  return (
    <Card padding={12} dataKey={`quote-offer-${id}`}>
      <Stack gap={6}>
        <RvSplitWrap>
          <Text weight={700}>{businessName ?? 'İşletme'}</Text>
          <Text size={16} weight={800} dataKey={`quote-offer-price-${id}`}>
            {offerPrice(offer, isMonthly)}
          </Text>
        </RvSplitWrap>
        {badges.length > 0 && (
          <div className={classes.badges}>
            {badges.map((label) => (
              <RvPill key={label} label={label} color={SignalColor.green} />
            ))}
          </div>
        )}
        <Note>{offerFacts(offer)}</Note>
        {note && <p className={classes.typed}>{note}</p>}
        {onAccept && (
          <div className={classes.accept}>
            <Button enabled={enabled} onPressed={onAccept}>
              Bu teklifi seç
            </Button>
          </div>
        )}
      </Stack>
    </Card>
  );
}
