import { keyOf } from '~/core/container/keyOf';
import { sendOnce } from '~/core/data/sendOnce';
import { MessageError } from '~/core/utils/errors';

export interface OfferDesk<Offer, Input> {
  /** The workshop's offer as the server has it, whatever has become of it. */
  readonly find: () => Promise<Offer | undefined>;
  /** Whether it can still be taken. */
  readonly isActive: (offer: Offer) => boolean;
  /** All that an offer says, be it read or typed. */
  readonly termsOf: (offer: Offer | Input) => string;
  readonly submit: (offer: Input, idempotencyKey: string) => Promise<unknown>;
  readonly revise: (offer: Input, idempotencyKey: string) => Promise<unknown>;
}

interface Write<Offer, Input> {
  readonly offer: Input;
  /** What it takes the place of: the same words are another offer once the first was taken back. */
  readonly latest: Offer | undefined;
  readonly isRevision: boolean;
}

/** The server knows an offer by its id only, while somebody else may have revised it. */
export const offerChanged = () => new MessageError('Bu teklif az önce değişti. Yeni hâline bakıp tekrar deneyin.');

/** The one offer that a workshop has in a place. All its members write it, but none over what they have not seen. */
export class OwnOffer<Offer, Input> {
  readonly #desk: OfferDesk<Offer, Input>;
  readonly #write: (write: Write<Offer, Input>) => Promise<unknown>;
  /** What this member has sent. If it stands by now it is no colleague's, though nobody heard of its arrival. */
  readonly #sent = new Set<string>();
  #unanswered: string | undefined;
  #attempt: Promise<void> = Promise.resolve();

  constructor(desk: OfferDesk<Offer, Input>) {
    this.#desk = desk;
    this.#write = sendOnce(({ offer, isRevision }, key) =>
      isRevision ? desk.revise(offer, key) : desk.submit(offer, key),
    );
  }

  /** The offer as it stands now. Fails, and tells `onNewer`, when it says what the member has not seen. */
  async look(seen: Offer | undefined, onNewer?: (newer: Offer) => void): Promise<Offer | undefined> {
    const { find, isActive, termsOf } = this.#desk;
    const latest = await find();
    if (!latest || !isActive(latest)) return latest;
    const terms = termsOf(latest);
    if (this.#sent.has(terms) || (seen && termsOf(seen) === terms)) return latest;
    onNewer?.(latest);
    throw offerChanged();
  }

  /** Puts what was typed in the place of the offer that the member has seen, if there was one. */
  send(offer: Input, seen: Offer | undefined, onNewer?: (newer: Offer) => void): Promise<void> {
    const send = async () => {
      const { isActive } = this.#desk;
      const latest = await this.look(seen, onNewer);
      const isRevision = seen !== undefined && isActive(seen);
      if (isRevision && latest && !isActive(latest)) {
        onNewer?.(latest);
        throw offerChanged();
      }
      if (!this.#hasArrived(offer, latest)) await this.#sendOver(latest, offer, isRevision);
      this.#unanswered = undefined;
    };
    // An earlier one that is still on its way would otherwise put its price in the place of this one's.
    this.#attempt = this.#attempt.then(send, send);
    return this.#attempt;
  }

  #hasArrived(offer: Input, latest: Offer | undefined): boolean {
    const { isActive, termsOf } = this.#desk;
    if (!latest || !isActive(latest) || this.#unanswered !== keyOf(offer)) return false;
    return termsOf(latest) === termsOf(offer);
  }

  async #sendOver(latest: Offer | undefined, offer: Input, isRevision: boolean): Promise<void> {
    const { isActive, termsOf } = this.#desk;
    this.#sent.add(termsOf(offer));
    this.#unanswered = keyOf(offer);
    await this.#write({ offer, latest, isRevision: isRevision || (latest !== undefined && isActive(latest)) });
  }
}
