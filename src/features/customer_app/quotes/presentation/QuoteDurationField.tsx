import { useController } from '~/core/container';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import { Chip } from '~/ui/Chip';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import type { NewQuote } from '../NewQuote';
import { quoteDurationLabel } from '../quoteFieldRules';
import { durationFor, type QuoteRules, USUAL_REACH } from '../quoteRules';
import { quoteWhen } from '../quoteTexts';
import { QuoteSlotBox } from './QuoteSlotBox';

/** When offers are collected. A single workshop that was asked has all the time it wants. */
export function QuoteDurationField({ quote, rules: { reach = USUAL_REACH } }: { quote: NewQuote; rules: QuoteRules }) {
  const chosen = durationFor(useController(quote), reach);
  const opening = reach.nightDeferred && quoteWhen(reach.opensAt);
  return (
    <>
      {!quote.isTargeted && (
        <QuoteSlotBox quote={quote} slot="duration">
          <Text heading weight={700}>
            Teklifler ne kadar süre toplansın?
          </Text>
          <Row>
            {QuoteReach.choices(reach).map((minutes) => (
              <Chip
                key={minutes}
                label={quoteDurationLabel(minutes)}
                selected={minutes === chosen}
                onTap={() => quote.choose({ duration: minutes }, 'duration')}
                dataKey={`quote-duration-${minutes}`}
              />
            ))}
          </Row>
        </QuoteSlotBox>
      )}
      {opening && <Note>Şu an gönderirsen talebin {opening} itibarıyla ustalara açılır.</Note>}
    </>
  );
}
