import type { Business } from '~/domain/entities/Business';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { quoteOfferBlockerText } from '~/domain/entities/quote_center/quoteOfferBlockerText';
import type { User } from '~/domain/entities/User';
import { QuoteAccess } from './QuoteAccess';

/** What stands where an offer is made: the button that begins one, or why there is none. */
interface QuoteOfferStep {
  readonly kind: 'offer' | 'notReceiving' | 'cannotSend' | 'noRevisions' | 'notPossible';
  readonly text: string;
}

export const NOT_RECEIVING = 'Bu hesaba şu an teklif talebi gelmiyor: Teklif Merkezi hesabınızda açık değil.';

/** Other parts of the page tell of these. */
const TOLD_ELSEWHERE = ['deadline_passed', 'dismissed'];

const blockerText = ({ offerBlocker = '' }: QuoteRequestDetail) =>
  TOLD_ELSEWHERE.includes(offerBlocker) ? undefined : quoteOfferBlockerText(offerBlocker);

/** None when there is nothing to say, such as below an offer that the customer has. */
export function quoteOfferStep(
  request: QuoteRequestDetail,
  user: User | undefined,
  business: Business | undefined,
  now: Temporal.Instant,
): QuoteOfferStep | undefined {
  const { myOffer, contact, canOffer } = request;
  const isReceiving = business?.quoteCanOffer ?? true;
  const maySend = QuoteAccess.canSend(user, business);
  const state = QuoteRequestDetail.businessState(request, now);
  const isOpen = QuoteRequestDetail.isWindowOpen(request, now);
  const mayResubmit = QuoteRequestDetail.canResubmit(request);
  const isWithdrawn = myOffer?.status === 'withdrawn';
  const isWithCustomer = myOffer !== undefined && QuoteOffer.isActive(myOffer);
  const isUnanswered = !myOffer && !contact;

  if (isReceiving && canOffer && maySend && !isWithCustomer && mayResubmit) {
    return { kind: 'offer', text: isWithdrawn ? 'Yeniden teklif ver' : 'Teklif ver' };
  }
  if (!isReceiving && isUnanswered) return { kind: 'notReceiving', text: blockerText(request) ?? NOT_RECEIVING };
  if (!maySend && isOpen && !isWithCustomer && !contact && (state === 'fresh' || state === 'reported')) {
    return { kind: 'cannotSend', text: QuoteAccess.cannotSendText(user) };
  }
  if (isWithdrawn && isOpen && !mayResubmit) {
    return {
      kind: 'noRevisions',
      text: 'Düzenleme hakkınız dolduğu için bu talebe yeniden teklif veremezsiniz.',
    };
  }
  if (isUnanswered && (state === 'fresh' || state === 'closed')) {
    const plain = isOpen ? 'Bu talebe şu an teklif verilemiyor.' : 'Teklif süresi doldu.';
    return { kind: 'notPossible', text: blockerText(request) ?? plain };
  }
  return undefined;
}
