import queueIcon from 'icon:queue_play_next';
import stars from 'icon:stars';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { type BoostPackage, BoostQueue, boostQueueHintText } from '~/domain/entities/BoostPackage';
import { BoostReadiness, type BoostReadinessItem } from '~/domain/entities/BoostReadiness';
import { QUEUE_FULL, TOO_FEW_POINTS } from './adSentences';

/** What the button of a package says, and what is written below it. */
export interface ActionSpec {
  readonly label: string;
  readonly icon: string;
  readonly canOrder: boolean;
  /** When the ad would begin. */
  readonly hint?: string;
  /** Why it can't be ordered. */
  readonly reason?: string;
  /** What the showcase lacks first of all. */
  readonly missing?: BoostReadinessItem;
  /** Only more points are missing, and they can be earned. */
  readonly shortfallNote?: string;
}

interface Buyer {
  readonly balance: number;
  readonly canManage: boolean;
}

/** Whether a package can be ordered, and if not, the first thing that stands in the way. */
export function resolveAction(offered: BoostPackage, { balance, canManage }: Buyer, now: Temporal.Instant): ActionSpec {
  const { readiness, queue, pointsPrice = 0 } = offered;
  const waits = BoostQueue.isQueue(queue);
  const label = waits ? 'Bitince başlasın' : 'Puanla Al';
  const button = { label, icon: waits ? queueIcon : stars, canOrder: false };

  const [missing, ...more] = BoostReadiness.blocked(readiness) ? readiness.missing : [];
  if (missing) {
    const others = more.length > 0 ? ` (+${more.length} eksik daha)` : '';
    return { ...button, reason: `${missing.label}${others}`, missing };
  }
  if (BoostQueue.isFull(queue)) return { ...button, reason: QUEUE_FULL };
  if (pointsPrice < 1) return { ...button, reason: 'Bu paket puanla alınamaz.' };

  const hint = waits && queue.startsAt ? boostQueueHintText(queue.startsAt, now) : undefined;
  if (!canManage) return { ...button, hint, reason: 'Reklamı Patron alabilir.' };
  if (balance < pointsPrice) {
    return {
      ...button,
      hint,
      reason: `Eksik: ${FormatUtils.count(pointsPrice - balance)} puan`,
      shortfallNote: TOO_FEW_POINTS,
    };
  }
  return { ...button, hint, canOrder: true };
}
