import edit from 'icon:edit';
import requestQuote from 'icon:request_quote';
import undo from 'icon:undo';
import { useWatch } from '~/core/container';
import type { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { MOST_QUOTE_REVISIONS, QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { QuoteAccess } from '../QuoteAccess';
import { quoteAmountLabel, quoteMonthlyPriceTrade } from '../quoteLabels';
import { OfferNoteButtons } from './OfferNoteButtons';
import { OfferRows } from './OfferRows';
import classes from './QuoteRequestParts.module.css';

interface QuoteOfferCardProps {
  request: QuoteRequestDetail;
  offer: QuoteOffer;
  changer: ReturnType<typeof useChange>;
  onRevise: () => Promise<void>;
}

/** What the workshop has offered, as long as the customer has not taken it. */
export function QuoteOfferCard({ request, offer, changer, onRevise }: QuoteOfferCardProps) {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const maySend = QuoteAccess.canSend(user, business);
  const isActive = QuoteOffer.isActive(offer);
  const { amountVisible, discountedFrom, mediaHidden, canEditMedia } = offer;
  const hasPrice = offer.offerType !== 'onsite_assessment' && amountVisible;
  const isMonthly = hasPrice && offer.quotedAmount !== undefined && quoteMonthlyPriceTrade(request.tradeKey);
  return (
    <SectionCard title="Teklifiniz" icon={requestQuote} dataKey="quote-my-offer">
      <RvSplitWrap>
        <p className={classes.amount} data-key="quote-my-offer-amount">
          {quoteAmountLabel(offer) + (isMonthly ? ' / ay' : '')}
        </p>
        <RvPill label={QuoteOffer.statusLabelTr(offer)} color={isActive ? SignalColor.amber : SignalColor.slate} />
      </RvSplitWrap>
      {hasPrice && <p className={classes.muted}>KDV dahil</p>}
      {amountVisible && discountedFrom !== undefined && (
        <p className={classes.firstPrice} data-key="quote-my-offer-first-price">
          {`İlk fiyatınız: ${FormatUtils.tl(discountedFrom)}`}
        </p>
      )}
      <OfferRows offer={offer} />
      {mediaHidden && <p className={classes.muted}>Notunuz Ravelo tarafından gizlendi; müşteri göremez.</p>}
      {isActive && canEditMedia && maySend && (
        <OfferNoteButtons requestId={request.id} hasNote={offer.media !== undefined} changer={changer} />
      )}
      {isActive && <Changes request={request} offer={offer} maySend={maySend} changer={changer} onRevise={onRevise} />}
    </SectionCard>
  );
}

function Changes({ request, offer, maySend, changer, onRevise }: QuoteOfferCardProps & { maySend: boolean }) {
  const context = useAppContext();
  const quotes = context.container.read(quoteRequestRepositoryProvider);
  const { saving, change } = changer;

  const withdraw = async () => {
    const isMeant = await confirmDestructive(context, {
      title: 'Teklifi geri çek',
      message: 'Müşteri teklifinizi artık göremez. Süre bitmediyse yeniden teklif verebilirsiniz.',
      label: 'Geri çek',
      dataKey: 'quote-withdraw-confirm',
    });
    if (isMeant && context.mounted) {
      change(() => quotes.withdrawOffer(request.id), { done: 'Teklifiniz geri çekildi.' });
    }
  };

  return (
    <>
      <p className={classes.muted}>
        Teklifiniz iletildi. Size ayrılan süre bitene kadar düzenleyebilir ya da geri çekebilirsiniz.
      </p>
      {offer.revisedCount > 0 && (
        <p className={classes.muted}>{`Düzenleme: ${offer.revisedCount}/${MOST_QUOTE_REVISIONS}`}</p>
      )}
      <div className={classes.buttons}>
        {maySend && QuoteRequestDetail.canReviseOffer(request) && (
          <Button
            variant="outlined"
            icon={edit}
            enabled={!saving}
            onPressed={() => void onRevise()}
            dataKey="quote-offer-revise"
          >
            {request.priceAsk ? 'İndirim yap / düzenle' : 'Düzenle'}
          </Button>
        )}
        {maySend && QuoteRequestDetail.canWithdrawOffer(request) && (
          <Button
            variant="text"
            icon={undo}
            enabled={!saving}
            onPressed={() => void withdraw()}
            dataKey="quote-offer-withdraw"
          >
            Geri çek
          </Button>
        )}
      </div>
    </>
  );
}
