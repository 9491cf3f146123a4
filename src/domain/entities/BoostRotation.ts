/*
 * Reads how many workshops are live against the home page places, and words what that means for
 * one more.
 */
import { integer, isObject } from '~/core/utils/json';

/** How many workshops share the places on the customers' home page. */
export interface BoostRotation {
  readonly liveCount: number;
  readonly homeSlots: number;
}

const USUAL_SLOTS = 30;

export const BoostRotation = {
  tryParse(value: unknown): BoostRotation | undefined {
    if (!isObject(value)) return undefined;
    return { liveCount: integer(value.live_count) ?? 0, homeSlots: integer(value.home_slots) ?? USUAL_SLOTS };
  },

  noteText({ liveCount, homeSlots }: BoostRotation): string {
    // Equality counts as full, because the reader's own workshop comes on top: with 30 places, 29
    // live still leaves room, 30 does not.
    if (homeSlots <= liveCount) {
      return `Ana Sayfa Vitrini'nde kontenjan yok. Şu an ${liveCount} dükkân yayında; ana sayfada her açılışta rastgele ${homeSlots} dükkân görünür. Kendi ilinizin sayfalarında önde yer alırsınız.`;
    }
    return `Şu an ${liveCount} dükkân yayında; siz dahil hepsi ana sayfada aynı anda görünür.`;
  },
};
