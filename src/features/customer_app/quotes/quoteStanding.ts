import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseMoment } from '~/core/utils/parseMoment';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import type { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import { quoteWhen } from './quoteTexts';

export const isDraft = ({ summary }: QuoteDetail): boolean => summary.status === 'draft';

/** Workshops see it, and may offer. */
const isOpen = ({ summary }: QuoteDetail) => summary.status === 'open' && !summary.hidden;

/** What came in at night waits until the morning. */
function opensLater(quote: QuoteDetail, now: Temporal.Instant): boolean {
  const opening = parseMoment(quote.schedule.offersOpenAt ?? '');
  return isOpen(quote) && opening !== undefined && IstanbulTime.compare(opening, now) > 0;
}

/** Once one has been chosen, the others are of no interest. */
export const shownOffers = ({ accepted, offers }: QuoteDetail): readonly QuoteOffer[] =>
  accepted ? offers.filter(({ id }) => id === accepted.offerId) : offers;

export const isSortable = (quote: QuoteDetail): boolean => !quote.accepted && quote.offers.length > 1;

/** Parking spaces are paid by the month. */
export const isMonthly = ({ tradeKey }: QuoteDetail): boolean => tradeKey === 'otopark';

/** Where the request stands and until when, a sentence each. */
export function standingLines(quote: QuoteDetail, now: Temporal.Instant): string[] {
  const { summary, targeted, targetBusinessName, schedule, tenderEnded } = quote;
  const [opening, closing, deadline] = [schedule.offersOpenAt, schedule.offersCloseAt, schedule.decisionUntil].map(
    quoteWhen,
  );
  const open = isOpen(quote);
  const lines = [
    summary.hidden && 'Talebin incelemeye alındı. İnceleme sürerken işletmelere görünmez ve yeni teklif alınmaz.',
    targeted && targetBusinessName && `Fiyat sorduğun işletme: ${targetBusinessName}`,
    opensLater(quote, now) && `Talebin ${opening} itibarıyla ustalara açılacak.`,
    open && schedule.openEnded && 'Süre yok; işletmenin cevabı bekleniyor.',
    open && closing && !tenderEnded && `Teklifler ${closing} saatine kadar toplanıyor.`,
    summary.status === 'offers_closed' && deadline && `Seçimini ${deadline} saatine kadar yapabilirsin.`,
  ];
  return lines.filter((line) => typeof line === 'string' && line !== '') as string[];
}

interface QuoteReachTexts {
  /** How many workshops have seen it; none before it opens. */
  readonly seen?: string;
  readonly targets: string;
}

/** How many workshops it went to; none where a single one was asked. */
export function reachTexts(quote: QuoteDetail, now: Temporal.Instant): QuoteReachTexts | undefined {
  const { targeted, reachTargets, reachViewed, reachDismissed } = quote;
  if (isDraft(quote) || targeted || reachTargets <= 0) return undefined;
  if (opensLater(quote, now)) return { targets: `${reachTargets} işletmeye gösterilecek.` };
  return {
    seen: `Talebini ${reachViewed} işletme gördü · ${reachDismissed} pas geçti`,
    targets: `${reachTargets} işletmeye gitti.`,
  };
}

export const TRACK_STEPS = ['Açık', 'Teklif geldi', 'Seçildi', 'İş bitti', 'Yorum'] as const;

/** What is said below the steps, by their place. */
export function trackNotes({ summary, offers, accepted, reviewStatus }: QuoteDetail): readonly (string | undefined)[] {
  const offered = offers.length || summary.offerCount;
  return [
    undefined,
    offered > 0 ? `${offered} teklif` : undefined,
    accepted?.businessName,
    undefined,
    reviewStatus === 'expired' ? 'Yorum süresi doldu' : undefined,
  ];
}

const NO_OFFERS: Readonly<Record<string, readonly [text: string, withdrawn: string] | undefined>> = {
  open: [
    'Henüz teklif gelmedi. İlk teklif gelince sana e-posta göndeririz; teklif gelmeyebilir.',
    'Gelen teklif geri çekildi. Süre bitene kadar yeni teklif gelebilir; teklif gelmeyebilir.',
  ],
  no_offers: ['Bu sefer teklif gelmedi.', 'Gelen teklifler geri çekildi; seçebileceğin teklif kalmadı.'],
  expired: ['Seçim süresi doldu; teklifler kapandı.', 'Seçim süresi doldu; teklifler kapandı.'],
  cancelled: ['Bu talebi geri çektin.', 'Bu talebi geri çektin.'],
};

/** Stands in the place of the offers; none where there are some, or nobody may offer. */
export function emptyLine(quote: QuoteDetail): string | undefined {
  const { summary, offersWithdrawn } = quote;
  if (shownOffers(quote).length > 0 || summary.hidden) return undefined;
  const [text, withdrawn] = NO_OFFERS[summary.status ?? ''] ?? [];
  return (offersWithdrawn ? withdrawn : text) ?? 'Bu talepte seçilebilecek teklif yok.';
}

/** The customer need not wait for the end. */
export function earlyNotice(quote: QuoteDetail): string | undefined {
  const isEarly = isOpen(quote) && quote.earlySelect && quote.canAccept && !quote.accepted;
  if (!isEarly) return undefined;
  return `${quote.offers.length} teklif geldi; süre bitmeden seçebilirsin. Beklersen yeni teklif gelebilir.`;
}

export function waitingNotice(quote: QuoteDetail): string | undefined {
  const hasEnd = !quote.targeted && !quote.tenderEnded;
  const isWaiting = isOpen(quote) && hasEnd && shownOffers(quote).length > 0 && !earlyNotice(quote);
  return isWaiting ? 'Süre bitince en iyi teklifleri seçebilirsin.' : undefined;
}
