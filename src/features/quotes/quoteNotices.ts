/*
 * Chooses the notices shown with a quote request: at most one for how it ended, and a list for
 * what the workshop itself has done with it. Both work from the request and a given now, through
 * the same business state, and keep no state of their own.
 */
import doNotDisturb from 'icon:do_not_disturb_on';
import flag from 'icon:flag';
import info from 'icon:info';
import timerOff from 'icon:timer_off';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';

interface Notice {
  readonly icon: string;
  readonly text: string;
  readonly dataKey: string;
}

/** How it has ended without this workshop; none while it goes on, or when its offer was accepted. */
export function quoteOutcome(request: QuoteRequestDetail, now: Temporal.Instant): Notice | undefined {
  const { contact, notSelectedReason, deadlinePassed } = request;
  // Contact details settle it before the state is looked at, so no ending is shown beside them.
  if (contact) return undefined;
  switch (QuoteRequestDetail.businessState(request, now)) {
    case 'lost': {
      const reason = notSelectedReason ? ` Müşterinin belirttiği neden: ${notSelectedReason}.` : '';
      return { icon: info, text: `Müşteri başka bir teklifi seçti.${reason}`, dataKey: 'quote-not-selected' };
    }
    case 'cancelled':
      return { icon: info, text: 'Müşteri teklif talebini geri çekti.', dataKey: 'quote-cancelled' };
    case 'expired':
      return {
        icon: timerOff,
        text: 'Müşteri seçim yapmadı; talebin süresi doldu.',
        dataKey: 'quote-expired',
      };
    case 'fresh':
      // A request can still be open in general when this workshop's own time has run out, so a
      // fresh one gets a notice only then.
      if (!deadlinePassed) return undefined;
      return {
        icon: timerOff,
        text: 'Size ayrılan teklif süresi doldu. Süreler hesaptan hesaba değişir.',
        dataKey: 'quote-own-deadline-passed',
      };
    default:
      return undefined;
  }
}

/** What the workshop has said about the request. */
export function quoteMarks(request: QuoteRequestDetail, now: Temporal.Instant): Notice[] {
  const marks: Notice[] = [];
  // Either sign is enough, and since they share one condition the mark appears once even when both
  // hold.
  if (request.dismissed || QuoteRequestDetail.businessState(request, now) === 'dismissed') {
    marks.push({ icon: doNotDisturb, text: 'Bu talebi pas geçtiniz.', dataKey: 'quote-dismissed' });
  }
  // Independent of the mark above: a request that was passed over and reported gets both, in this
  // order.
  if (request.reported) {
    marks.push({ icon: flag, text: 'Bu talebi bildirdiniz; Ravelo inceleyecek.', dataKey: 'quote-reported' });
  }
  return marks;
}
