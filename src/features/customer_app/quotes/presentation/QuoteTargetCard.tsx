import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import type { NewQuote } from '../NewQuote';
import { QuoteSlotBox } from './QuoteSlotBox';

/** The one workshop that is asked. */
export function QuoteTargetCard({ quote }: { quote: NewQuote }) {
  const business = useController(quote).workshop?.business;
  if (!business) return null;
  const place = joined([business.district, business.city], ', ');
  return (
    <QuoteSlotBox quote={quote} slot="targets">
      <Note>Fiyat sorduğun işletme</Note>
      <Text heading size={19} weight={800} color={rvTokens.textPrimary} dataKey="quote-business-name">
        {business.name}
      </Text>
      {place && <p>{place}</p>}
      <Note>
        Süre yok: işletme fiyatını söyleyene dek açık kalır. Karşı fiyat önerilmez; fiyatı kabul edebilir ya da talebini
        geri çekebilirsin.
      </Note>
    </QuoteSlotBox>
  );
}
