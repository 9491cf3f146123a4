import edit from 'icon:edit';
import undo from 'icon:undo';
import { useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { MOST_QUOTE_REVISIONS, QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { offerChanged } from '~/features/offers/OwnOffer';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import type { useChange } from '~/ui/saving/useChange';
import { ownQuoteOfferProvider } from '../ownQuoteOfferProvider';
import { QuoteAccess } from '../QuoteAccess';
import { OfferNoteButtons } from './OfferNoteButtons';
import { QuoteOfferTerms } from './QuoteOfferTerms';
import classes from './QuoteRequestParts.module.css';

interface QuoteOfferCardProps {
  request: QuoteRequestDetail;
  offer: QuoteOffer;
  changer: ReturnType<typeof useChange>;
  onRevise: () => void;
}

/** What the workshop has offered, as long as the customer has not taken it. */
export function QuoteOfferCard({ request, offer, changer, onRevise }: QuoteOfferCardProps) {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const maySend = QuoteAccess.canSend(user, business);
  const isActive = QuoteOffer.isActive(offer);
  const { media, mediaHidden, canEditMedia } = offer;
  return (
    <QuoteOfferTerms request={request} offer={offer}>
      {mediaHidden && <p className={classes.muted}>Notunuz Ravelo tarafından gizlendi; müşteri göremez.</p>}
      {isActive && canEditMedia && maySend && (
        <OfferNoteButtons requestId={request.id} hasNote={media !== undefined} changer={changer} />
      )}
      {isActive && <Changes request={request} offer={offer} maySend={maySend} changer={changer} onRevise={onRevise} />}
    </QuoteOfferTerms>
  );
}

function Changes({ request, offer, maySend, changer, onRevise }: QuoteOfferCardProps & { maySend: boolean }) {
  const context = useAppContext();
  const { container } = context;
  const { saving, change } = changer;
  const now = useNow();

  const canReplace = (withdrawn: QuoteOffer) =>
    QuoteRequestDetail.canResubmit({ ...request, myOffer: { ...withdrawn, status: 'withdrawn' } });
  const withdraw = async () => {
    const mayResubmit = canReplace(offer);
    const isMeant = await confirmDestructive(context, {
      title: 'Teklifi geri çek',
      message: mayResubmit
        ? 'Müşteri teklifinizi artık göremez. Süre bitmediyse yeniden teklif verebilirsiniz.'
        : 'Müşteri teklifinizi artık göremez. Düzenleme hakkınız dolduğu için bu talebe yeniden teklif veremezsiniz.',
      label: 'Geri çek',
      dataKey: 'quote-withdraw-confirm',
    });
    if (!isMeant || !context.mounted) return;
    const withdrawSeen = async () => {
      const latest = await container.read(ownQuoteOfferProvider(request.id)).look(offer);
      // A colleague may have been faster.
      if (latest?.status === 'withdrawn') return;
      if (latest && canReplace(latest) !== mayResubmit) throw offerChanged();
      await container.read(quoteRequestRepositoryProvider).withdrawOffer(request.id);
    };
    change(withdrawSeen, { done: 'Teklifiniz geri çekildi.' });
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
        {maySend && QuoteRequestDetail.canReviseOffer(request, now) && (
          <Button variant="outlined" icon={edit} enabled={!saving} onPressed={onRevise} dataKey="quote-offer-revise">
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
