import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { JsonObject } from '~/core/utils/json';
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

/** What the customer reads of it. */
export interface AppointmentAnswer {
  readonly amount?: number;
  readonly amountMax?: number;
  readonly note: string;
  readonly slot?: Temporal.Instant;
}

interface Checked extends Omit<AppointmentAnswer, 'slot'> {
  /** The time that stands may have passed: only a new one is looked at. */
  readonly newSlot?: Temporal.Instant;
}

const isNewSlot = ({ slotAt }: AppointmentRequestItem, slot: Temporal.Instant | undefined) =>
  slot?.epochMilliseconds !== (slotAt && IstanbulTime.instant(slotAt).epochMilliseconds);

/** What the workshop answers to a request. */
export const AppointmentAnswer = {
  /** As it stands. */
  of: ({ quotedAmount, quotedAmountMax, businessNote = '', slotAt }: AppointmentRequestItem): AppointmentAnswer => ({
    amount: quotedAmount,
    amountMax: quotedAmountMax,
    note: businessNote.trim(),
    slot: slotAt && IstanbulTime.instant(slotAt),
  }),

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
  diff: (
    item: AppointmentRequestItem,
    { amount, amountMax, note, slot }: AppointmentAnswer,
  ): AppointmentAnswerPayload => ({
    ...(amount !== item.quotedAmount && { quoted_amount: amount ?? null }),
    ...(amountMax !== item.quotedAmountMax && { quoted_amount_max: amountMax ?? null }),
    ...(isNewSlot(item, slot) && { slot_at: slot ? quoteIsoUtc(slot) : null }),
    ...(note !== (item.businessNote?.trim() ?? '') && { business_note: note || null }),
  }),

  /**
   * The same for the request as it stands by now. Fails when a colleague has answered otherwise; what has arrived though
   * nobody heard of it is not sent to the customer again.
   */
  changesTo(
    now: AppointmentRequestItem,
    item: AppointmentRequestItem,
    answer: AppointmentAnswer,
  ): AppointmentAnswerPayload {
    const own = AppointmentAnswer.diff(item, answer);
    const since: JsonObject = AppointmentAnswer.diff(item, AppointmentAnswer.of(now));
    const missing = Object.entries(own).filter(([field, value]) => since[field] !== value);
    if (missing.some(([field]) => field in since)) {
      throw new MessageError('Bu talebe bu arada başka bir cevap verildi.');
    }
    return Object.fromEntries(missing);
  },

  /** The answer, or what is wrong with it in words. */
  read(item: AppointmentRequestItem, typed: TypedAnswer): AppointmentAnswer | string {
    const [amount, amountMax] = [parseQuoteAmount(typed.amount), parseQuoteAmount(typed.amountMax)];
    if (typed.amount.trim() && amount === undefined) return 'Tutarı rakamla yazın.';
    if (typed.amountMax.trim() && amountMax === undefined) return 'Üst tutarı rakamla yazın.';
    const answer = { amount, amountMax, note: typed.note.trim(), slot: typed.slot };
    const newSlot = isNewSlot(item, typed.slot) ? typed.slot : undefined;
    const problem = AppointmentAnswer.validate({ ...answer, newSlot });
    if (problem) return problem;
    return Object.keys(AppointmentAnswer.diff(item, answer)).length === 0 ? 'Değişiklik yok.' : answer;
  },
};
