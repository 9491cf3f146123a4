import { family, stateProvider, useContainer, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { type QuoteOffer, quoteOffersByPrice } from '~/domain/entities/customer_quotes/QuoteOffer';
import { Chip } from '~/ui/Chip';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { earlyNotice, emptyLine, isMonthly, isSortable, shownOffers, waitingNotice } from '../quoteStanding';
import type { QuoteSteps } from '../useQuoteSteps';
import { type AcceptedOffer, AcceptOfferDialog } from './AcceptOfferDialog';
import { QuoteOfferChoice } from './QuoteOfferChoice';
import classes from './quotes.module.css';

/** Whether the cheapest comes first; else the server's own order stands. */
const priceSortProvider = family((_id: number) => stateProvider(() => false, { name: 'quotePriceSort' }));

interface QuoteOffersProps {
  quote: QuoteDetail;
  steps: QuoteSteps;
}

export function QuoteOffers({ quote, steps }: QuoteOffersProps) {
  const { id } = quote.summary;
  const context = useAppContext();
  const isByPrice = useWatch(priceSortProvider(id)) && isSortable(quote);
  const offers = shownOffers(quote);
  const [early, waiting, empty] = [earlyNotice(quote), waitingNotice(quote), emptyLine(quote)];

  const accept = async (offer: QuoteOffer) => {
    const choice = await context.router.show<AcceptedOffer>(<AcceptOfferDialog quote={quote} offer={offer} />);
    if (choice && context.mounted) await steps.act((quotes, token) => quotes.accept(token, id, offer, choice.reason));
  };
  return (
    <section className={classes.section}>
      {offers.length > 0 && (
        <Text heading size={19} weight={800}>
          {quote.accepted ? 'Seçtiğin teklif' : `Teklifler (${offers.length})`}
        </Text>
      )}
      {empty && <Text color={rvTokens.textSecondary}>{empty}</Text>}
      {early && (
        <p className={classes.early} data-key="quote-early-select">
          {early}
        </p>
      )}
      {waiting && <Note>{waiting}</Note>}
      {isSortable(quote) && <OfferOrder id={id} isByPrice={isByPrice} />}
      <div>
        {(isByPrice ? quoteOffersByPrice(offers) : offers).map((offer) => (
          <QuoteOfferChoice
            key={offer.id}
            offer={offer}
            isMonthly={isMonthly(quote)}
            enabled={!steps.acting}
            onAccept={quote.canAccept && offer.selectable ? () => void accept(offer) : undefined}
          />
        ))}
      </div>
    </section>
  );
}

function OfferOrder({ id, isByPrice }: { id: number; isByPrice: boolean }) {
  const container = useContainer();
  const sort = (byPrice: boolean) => () => {
    container.read(priceSortProvider(id).controller).state = byPrice;
  };
  return (
    <div className={classes.row}>
      <Chip label="Önerilen sıra" selected={!isByPrice} onTap={sort(false)} dataKey="quote-sort-rank" />
      <Chip label="Fiyata göre" selected={isByPrice} onTap={sort(true)} dataKey="quote-sort-price" />
    </div>
  );
}
