import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from '~/ui/Text';
import type { NewQuote } from '../NewQuote';
import { QuoteSlotBox } from './QuoteSlotBox';

/** The one workshop that is asked. */
export function QuoteTargetCard({ quote }: { quote: NewQuote }) {
  const business = useController(quote).workshop?.business;
  if (!business) return null;
  const place = [business.district, business.city].filter(Boolean).join(', ');
  return (
    <QuoteSlotBox quote={quote} slot="targets">
      <Text size={13} color={rvTokens.textSecondary}>
        Fiyat sorduğun işletme
      </Text>
      <Text heading size={19} weight={800} color={rvTokens.textPrimary} dataKey="quote-business-name">
        {business.name}
      </Text>
      {place && <p>{place}</p>}
      <Text size={13} color={rvTokens.textSecondary}>
        Süre yok: işletme fiyatını söyleyene dek açık kalır. Karşı fiyat önerilmez; fiyatı kabul edebilir ya da talebini
        geri çekebilirsin.
      </Text>
    </QuoteSlotBox>
  );
}
