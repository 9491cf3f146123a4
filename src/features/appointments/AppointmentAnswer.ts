import type { KnownVersions } from '~/core/data/KnownVersions';
import { AppClock } from '~/core/utils/AppClock';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { withChanges } from '~/domain/changes/withChanges';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { quoteIsoUtc } from '~/domain/entities/quote_center/quoteIsoUtc';
import type { AppointmentAnswerPayload } from '~/domain/repositories/MarketplaceRepository';
import { numbers } from '~/ui/form/numbers';

export const LONGEST_NOTE = 500;
export const DAYS_AHEAD = 90;

const MOST = 99_999_999;
const OUT_OF_RANGE = 'Tutar 1 ile 99.999.999 ₺ arasında olmalı.';

/** As typed and picked. */
interface TypedAnswer {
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

const FIELD_NAMES: FieldNames<AppointmentAnswer> = {
  amount: ['Tutar', FormatUtils.tl],
  amountMax: ['Üst tutar', FormatUtils.tl],
  note: 'Not',
  slot: 'Saat',
};

interface Checked extends Omit<AppointmentAnswer, 'slot'> {
  /** The time that stands may have passed: only a new one is looked at. */
  readonly newSlot?: Temporal.Instant;
}

const isNewSlot = (earlier: AppointmentAnswer, { slot }: Pick<AppointmentAnswer, 'slot'>) =>
  slot?.epochMilliseconds !== earlier.slot?.epochMilliseconds;

/** Null clears what was there. */
const changes = (earlier: AppointmentAnswer, answer: AppointmentAnswer): AppointmentAnswerPayload => ({
  ...(answer.amount !== earlier.amount && { quoted_amount: answer.amount ?? null }),
  ...(answer.amountMax !== earlier.amountMax && { quoted_amount_max: answer.amountMax ?? null }),
  ...(isNewSlot(earlier, answer) && { slot_at: answer.slot ? quoteIsoUtc(answer.slot) : null }),
  ...(answer.note !== earlier.note && { business_note: answer.note || null }),
});

/** What the workshop answers to a request. */
export const AppointmentAnswer = {
  /** As it stands. */
  of: ({ quotedAmount, quotedAmountMax, businessNote = '', slotAt }: AppointmentRequestItem): AppointmentAnswer => ({
    amount: quotedAmount,
    amountMax: quotedAmountMax,
    note: businessNote,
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

  /** What has changed since the earlier answer. */
  diff: (item: AppointmentRequestItem, answer: AppointmentAnswer): AppointmentAnswerPayload =>
    changes(AppointmentAnswer.of(item), answer),

  /**
   * What the request, as it stands by now, lacks of the answer. What has arrived though nobody heard of it is not sent
   * to the customer again.
   */
  changesTo(
    now: AppointmentRequestItem,
    known: KnownVersions<AppointmentAnswer>,
    answer: AppointmentAnswer,
  ): AppointmentAnswerPayload {
    const current = AppointmentAnswer.of(now);
    return changes(current, withChanges(FIELD_NAMES, current, known, answer));
  },

  /** The answer, or what is wrong with it in words. */
  read(item: AppointmentRequestItem, typed: TypedAnswer): AppointmentAnswer | string {
    const [amount, amountMax] = [numbers.amount.read(typed.amount), numbers.amount.read(typed.amountMax)];
    if (typed.amount.trim() && amount === undefined) return 'Tutarı rakamla yazın.';
    if (typed.amountMax.trim() && amountMax === undefined) return 'Üst tutarı rakamla yazın.';
    const answer = { amount, amountMax, note: typed.note.trim(), slot: typed.slot };
    const newSlot = isNewSlot(AppointmentAnswer.of(item), typed) ? typed.slot : undefined;
    const problem = AppointmentAnswer.validate({ ...answer, newSlot });
    if (problem) return problem;
    return Object.keys(AppointmentAnswer.diff(item, answer)).length === 0 ? 'Değişiklik yok.' : answer;
  },
};
