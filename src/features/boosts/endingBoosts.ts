/*
 * Holds the words for ending an ad early and decides what to say before it ends or when it can't
 * be ended. Both functions prefer the message that came with the boost and fall back to
 * endingWords for its stage. Asking for the stage needs the current instant, because a queued ad
 * turns live with time.
 */
import stop from 'icon:stop';
import undo from 'icon:undo';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { NO_REFUND_BEFORE_START } from './adSentences';
import { type BoostStage, boostStageOf } from './boostStages';

interface EndingWords {
  /** Of the button on the ad's card. */
  readonly label: string;
  readonly icon: string;
  readonly title: string;
  /**
   * Must be a full sentence, as cancelConfirmText puts a question after it.
   */
  readonly consequence: string;
  readonly confirm: string;
  readonly done: string;
  /** For members who may not. */
  readonly ownerOnly: string;
}

/** How a workshop ends an ad of its own before its time. */
export const endingWords: Readonly<Record<BoostStage, EndingWords>> = {
  pending: {
    label: 'Talebi Geri Çek',
    icon: undo,
    title: 'Reklamı Geri Çek',
    consequence:
      'Görsel onayı bekleyen reklamınız geri çekilecek; kendi isteğinizle geri çektiğiniz için harcanan puan iade edilmez.',
    confirm: 'Geri Çek',
    done: 'Reklam geri çekildi.',
    ownerOnly: 'Talebi Patron geri çekebilir.',
  },
  queued: {
    label: 'Sıradakini Geri Çek',
    icon: undo,
    title: 'Sıradakini Geri Çek',
    consequence: NO_REFUND_BEFORE_START,
    confirm: 'Geri Çek',
    done: 'Sıradaki reklam geri çekildi.',
    ownerOnly: 'Sıradaki reklamı Patron geri çekebilir.',
  },
  live: {
    label: 'Reklamı Durdur',
    icon: stop,
    title: 'Reklamı Durdur',
    consequence: 'Reklam durdurulacak; kalan süre ve harcanan puan iade edilmez.',
    confirm: 'Durdur',
    done: 'Reklam durduruldu.',
    ownerOnly: 'Reklamı Patron durdurabilir.',
  },
};

/**
 * Gives undefined for no message and '' for a blank one, so callers test for truthiness, not for
 * undefined.
 */
const messageOf = ({ cancel }: BusinessBoost) => cancel?.message?.trim();

/**
 * Here || matters: with ?? a blank message would leave only the question.
 */
export const cancelConfirmText = (boost: BusinessBoost, now: Temporal.Instant): string =>
  `${messageOf(boost) || endingWords[boostStageOf(boost, now)].consequence} Devam edilsin mi?`;

/** Why there is no button to end an ad; none when there is one. */
export function cannotEndText(boost: BusinessBoost, canManage: boolean, now: Temporal.Instant): string | undefined {
  // Only an explicit false forbids; a boost without cancel details may be ended by a member who
  // can manage.
  const isForbidden = boost.cancel?.allowed === false;
  if (canManage && !isForbidden) return undefined;
  // The message of an allowed cancellation is meant for the confirmation, so it is ignored here.
  const message = isForbidden && messageOf(boost);
  if (message) return message;
  // From here on, a member who can manage has been refused without a message.
  if (canManage) return 'Bu reklam uygulamadan durdurulamaz.';
  const stage = boostStageOf(boost, now);
  // Only others get this far, and a granted ad in the queue names whom to ask instead of the
  // owner.
  if (stage === 'queued' && BusinessBoost.isManualGrant(boost)) {
    return 'Bu reklam bayiniz ya da Ravelo tarafından tanımlandı; geri çekmek için onlarla görüşün.';
  }
  return endingWords[stage].ownerOnly;
}
