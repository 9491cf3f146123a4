import { districtsOf, trProvinceNames } from '~/core/constants/turkishLocations';
import { useController } from '~/core/container';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';
import { placeOptions } from '~/shared/widgets/TrLocationFields';
import { AppSelectField } from '~/ui/AppSelectField';
import type { NewQuote } from '../NewQuote';
import type { QuoteRules } from '../quoteRules';
import { QuoteSlotBox } from './QuoteSlotBox';
import { ReachBand } from './ReachBand';

/** Where the vehicle is, and how many workshops that brings. */
export function QuotePlaceFields({ quote, rules }: { quote: NewQuote; rules: QuoteRules }) {
  const { district, trade } = useController(quote);
  const { city, reach } = rules;
  const area = reach && QuoteReach.near(reach) ? `${district ?? city} ve komşu ilçelerde` : `${city} genelinde`;
  const isCounted = !quote.isTargeted && trade && reach?.count !== undefined;
  return (
    <>
      <QuoteSlotBox quote={quote} slot="city">
        <AppSelectField
          label="İl"
          value={city}
          items={placeOptions(city, trProvinceNames)}
          onChanged={(chosen) => quote.choose({ city: chosen, district: undefined }, 'city')}
          dataKey="quote-city"
        />
      </QuoteSlotBox>
      <QuoteSlotBox quote={quote} slot="district">
        <AppSelectField<string | undefined>
          key={city}
          label="İlçe (isteğe bağlı)"
          value={district}
          items={[{ value: undefined, label: 'Seçme' }, ...placeOptions(district, districtsOf(city))]}
          // Of this province, whichever one the customer looks at meanwhile.
          onChanged={(chosen) => quote.choose({ city, district: chosen }, 'district')}
          dataKey={`quote-district-${city}`}
        />
      </QuoteSlotBox>
      {isCounted && <ReachBand count={reach.count!} area={area} tradeLabel={businessCategoryLabel(trade)} />}
    </>
  );
}
