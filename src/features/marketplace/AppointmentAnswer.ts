import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { quoteIsoUtc } from '~/domain/entities/quote_center/quoteIsoUtc';
import type { AppointmentAnswerPayload } from '~/domain/repositories/MarketplaceRepository';
import { parseQuoteAmount } from '~/features/quotes/parseQuoteAmount';

export const LONGEST_NOTE = 500;
export const DAYS_AHEAD = 90;

const MOST = 99_999_999;
const OUT_OF_RANGE = 'Tutar 1 ile 99.999.999 ₺ arasında olmalı.';

/** As typed and picked. */
export interface TypedAnswer {
  readonly amount: string;
  readonly amountMax: string;
  readonly note: string;
  readonly slot: Temporal.Instant | undefined;
}

interface Amounts {
  readonly amount?: number;
  readonly amountMax?: number;
}

/** The time that stands may have passed: only a new one is looked at. */
interface Checked extends Amounts {
  readonly note: string;
  readonly newSlot?: Temporal.Instant;
}

interface Answered extends Amounts {
  readonly note: string;
  readonly slot?: Temporal.Instant;
}

const isNewSlot = ({ slotAt }: AppointmentRequestItem, slot: Temporal.Instant | undefined) =>
  slot?.epochMilliseconds !== (slotAt && IstanbulTime.instant(slotAt).epochMilliseconds);

/** What the workshop answers to a request. */
export const AppointmentAnswer = {
  /** Why it can't be sent like this. */
  validate({ amount, amountMax, note, newSlot }: Checked, now = AppClock.now()): string | undefined {
    if (amount !== undefined && (amount < 1 || amount > MOST)) return OUT_OF_RANGE;
    if (amountMax !== undefined) {
      if (amount === undefined) return 'Üst tutardan önce tutarı girin.';
      if (amountMax <= amount) return 'Üst tutar, tutardan büyük olmalı.';
      if (amountMax > MOST) return OUT_OF_RANGE;
    }
    if (newSlot) {
      const hours = now.until(newSlot).total('hours');
      if (hours < -1) return 'Saat geçmişte kalmış; yeni bir saat seçin.';
      if (hours > DAYS_AHEAD * 24) return `Saat en geç ${DAYS_AHEAD} gün sonrası olabilir.`;
    }
    return note.length > LONGEST_NOTE ? `Not en çok ${LONGEST_NOTE} karakter olabilir.` : undefined;
  },

  /** What has changed since the earlier answer; null clears it. */
  diff: (item: AppointmentRequestItem, { amount, amountMax, note, slot }: Answered): AppointmentAnswerPayload => ({
    ...(amount !== item.quotedAmount && { quoted_amount: amount ?? null }),
    ...(amountMax !== item.quotedAmountMax && { quoted_amount_max: amountMax ?? null }),
    ...(isNewSlot(item, slot) && { slot_at: slot ? quoteIsoUtc(slot) : null }),
    ...(note !== (item.businessNote?.trim() ?? '') && { business_note: note || null }),
  }),

  /** The answer, or what is wrong with it in words. */
  read(item: AppointmentRequestItem, typed: TypedAnswer): AppointmentAnswerPayload | string {
    const [amount, amountMax] = [parseQuoteAmount(typed.amount), parseQuoteAmount(typed.amountMax)];
    if (typed.amount.trim() && amount === undefined) return 'Tutarı rakamla yazın.';
    if (typed.amountMax.trim() && amountMax === undefined) return 'Üst tutarı rakamla yazın.';
    const { slot } = typed;
    const note = typed.note.trim();
    const newSlot = isNewSlot(item, slot) ? slot : undefined;
    const problem = AppointmentAnswer.validate({ amount, amountMax, note, newSlot });
    if (problem) return problem;
    const answer = AppointmentAnswer.diff(item, { amount, amountMax, note, slot });
    return Object.keys(answer).length === 0 ? 'Değişiklik yok.' : answer;
  },
};
