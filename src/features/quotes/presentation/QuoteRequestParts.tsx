/*
 * Lays out one loaded request as a column of cards and decides from the request's own fields which
 * of them appear. The request comes in as a prop, and nothing is fetched here. A single change
 * handler is passed to the cards that can alter the request, so they share one busy state. The
 * current time is read once per render and handed to the helpers that word the outcome and the
 * marks.
 */
import hideImage from 'icon:hide_image';
import listAlt from 'icon:list_alt';
import notes from 'icon:notes';
import { useNow } from '~/core/data/useNow';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { SupportLine } from '~/shared/widgets/SupportLine';
import { Note } from '~/ui/Note';
import { Parts } from '~/ui/Parts';
import { useChange } from '~/ui/saving/useChange';
import { quoteMarks, quoteOutcome } from '../quoteNotices';
import { QuoteContactCard } from './QuoteContactCard';
import { QuoteInfoCard } from './QuoteInfoCard';
import { QuoteNotice } from './QuoteNotice';
import { QuoteOfferCard } from './QuoteOfferCard';
import { QuoteOfferStart } from './QuoteOfferStart';
import { QuotePhotoStrip } from './QuotePhotoStrip';
import { QuoteRequestActions } from './QuoteRequestActions';
import classes from './QuoteRequestParts.module.css';
import { QuoteStrikesCard } from './QuoteStrikesCard';
import { QuoteVideoCard } from './QuoteVideoCard';
import { useQuoteOfferForm } from './useQuoteOfferForm';

const FREE = 'Teklif başına ücret yok; Ravelo komisyon almaz.';

/** Everything about the request, from what the customer sent to what the workshop can do. */
export function QuoteRequestParts({ request }: { request: QuoteRequestDetail }) {
  // photoCount can be above zero while photos is empty. Such a request still tells how many
  // pictures were sent, so a count of 3 with no photos gives a notice about 3 instead of a strip.
  const { id, photos, photoCount, video, tradeDetails, description, contact, strikes, myOffer } = request;
  // One for the whole page: whatever is on its way, nothing else begins.
  const changer = useChange();
  // Called on every render, even when neither the offer card nor the start button shows, because
  // hooks must keep their order. Both of those open the form through this one function.
  const openOfferForm = useQuoteOfferForm(request, changer);
  const now = useNow();
  // Without an outcome no notice is drawn. The marks further down are reckoned from the same now,
  // so the two cannot disagree about what has passed.
  const outcome = quoteOutcome(request, now);
  // The contact decides much of the page. Once it is there, the contact card stands in for the
  // offer card, the strikes may show, and the footer drops its sentence about the name and phone
  // opening later. Strikes without a contact stay hidden.
  return (
    <Parts>
      {photos.length > 0 && <QuotePhotoStrip requestId={id} photos={photos} />}
      {photos.length === 0 && photoCount > 0 && (
        <QuoteNotice icon={hideImage} dataKey="quote-photos-closed">
          {`${photoCount} fotoğraf, talep sizin için kapandığından artık görüntülenemiyor.`}
        </QuoteNotice>
      )}
      {video && <QuoteVideoCard requestId={id} video={video} />}
      <QuoteInfoCard request={request} />
      {tradeDetails.length > 0 && (
        <SectionCard title="Talep ayrıntıları" icon={listAlt} dataKey="quote-detail-trade-details">
          {tradeDetails.map(([label, value], i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two questions may read alike
            <InfoRow key={i} label={label} value={value} />
          ))}
        </SectionCard>
      )}
      {description && (
        <SectionCard title="Müşterinin açıklaması" icon={notes}>
          <p style={{ whiteSpace: 'pre-line' }} data-key="quote-detail-description">
            {description}
          </p>
        </SectionCard>
      )}
      {contact && <QuoteContactCard request={request} contact={contact} />}
      {contact && strikes && <QuoteStrikesCard requestId={id} strikes={strikes} changer={changer} />}
      {outcome && <QuoteNotice {...outcome}>{outcome.text}</QuoteNotice>}
      {myOffer && !contact && (
        <QuoteOfferCard request={request} offer={myOffer} changer={changer} onRevise={openOfferForm} />
      )}
      <QuoteOfferStart request={request} enabled={!changer.saving} onPressed={openOfferForm} />
      {quoteMarks(request, now).map((mark) => (
        <QuoteNotice key={mark.dataKey} {...mark}>
          {mark.text}
        </QuoteNotice>
      ))}
      <QuoteRequestActions request={request} changer={changer} />
      <div className={classes.foot}>
        <SupportLine dataKey="quote-ugc-support" />
        <Note faint dataKey="quote-detail-footer">
          {contact ? FREE : `${FREE} Müşterinin adı ve telefonu teklifiniz kabul edilince açılır.`}
        </Note>
      </div>
    </Parts>
  );
}
