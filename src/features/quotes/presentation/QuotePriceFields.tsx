import { useController } from '~/core/container';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { Chip } from '~/ui/Chip';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import type { QuoteOfferDraft } from '../QuoteOfferDraft';
import { mostQuotedAmount, quoteAmountLabels } from '../quoteOfferFields';
import { QuoteAmountField } from './QuoteAmountField';

const TYPES = { fixed: 'Sabit fiyat', range: 'Fiyat aralığı' };

interface QuotePriceFieldsProps {
  request: QuoteRequestDetail;
  draft: QuoteOfferDraft;
  onTypeChosen: () => void;
}

/** One price, or from where to where. */
export function QuotePriceFields({ request, draft, onTypeChosen }: QuotePriceFieldsProps) {
  const { offerType } = useController(draft);
  const { fixed, discounted, least, most } = quoteAmountLabels(request);
  const onePrice = mostQuotedAmount(request) === undefined ? fixed : discounted;
  const isRange = offerType === 'range';
  return (
    <>
      {request.priceAsk ? (
        <Note dataKey="quote-offer-price-ask-rule">
          Tek bir fiyat söyleyin; sonra isterseniz yalnız indirim yapabilirsiniz. Müşteri karşı fiyat öneremez:
          fiyatınızı kabul eder ya da sorusunu geri çeker.
        </Note>
      ) : (
        <Row gap="6px 8px">
          {Object.entries(TYPES).map(([type, label]) => (
            <Chip
              key={type}
              label={label}
              selected={type === offerType}
              onTap={() => {
                draft.choose({ offerType: type });
                onTypeChosen();
              }}
              dataKey={`quote-offer-type-${type}`}
            />
          ))}
        </Row>
      )}
      <QuoteAmountField
        controller={draft.amount}
        label={isRange ? least : onePrice}
        autoFocus={!draft.amount.initial}
        dataKey="quote-offer-amount"
      />
      {isRange && <QuoteAmountField controller={draft.amountMax} label={most} dataKey="quote-offer-amount-max" />}
      <Note>Tutarı KDV dahil yazın; müşteri fiyatı KDV dahil görür.</Note>
    </>
  );
}
