import { useNow } from '~/core/data/useNow';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { Text } from '~/ui/Text';
import { standingLines } from '../quoteStanding';

export function QuoteHeading({ quote }: { quote: QuoteDetail }) {
  const now = useNow();
  const { tradeLabel, statusLabel, reference } = quote.summary;
  const standing = joined([statusLabel, reference]);
  return (
    <header>
      <Text heading size={22} weight={800} color={rvTokens.textPrimary}>
        {tradeLabel ?? 'Talep'}
      </Text>
      {standing && <Text color={rvTokens.textSecondary}>{standing}</Text>}
      {standingLines(quote, now).map((line) => (
        <p key={line}>{line}</p>
      ))}
    </header>
  );
}
