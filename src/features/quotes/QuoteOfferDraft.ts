/*
 * Holds an offer while it is being written. Choices are this controller's state, whereas each
 * typed value has a `TextController` of its own, so typing doesn't replace the state. `offer` puts
 * both together anew at each reading, and `fault` validates that result against the request.
 */
import { StateController } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { amountText } from '~/core/utils/typedNumbers';
import { type QuoteOffer, quoteDurationUnits } from '~/domain/entities/quote_center/QuoteOffer';
import { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { numbers } from '~/ui/form/numbers';
import { TextController } from '~/ui/form/TextController';
import { parseQuoteAmount } from './parseQuoteAmount';
import { mostQuotedAmount } from './quoteOfferFields';

/** What is chosen rather than typed. */
interface Choices {
  readonly offerType: string;
  readonly durationUnit: string;
  readonly slotAt?: Temporal.Instant;
  readonly partsIncluded: boolean;
}

/**
 * The default turns an absent value into an empty field instead of the text "undefined".
 */
const field = (value: string | number = '') => new TextController(String(value));

/** An offer as far as it is written. */
export class QuoteOfferDraft extends StateController<Choices> {
  readonly amount: TextController;
  readonly amountMax: TextController;
  readonly duration: TextController;
  readonly warranty: TextController;
  readonly note: TextController;
  readonly dotYear: TextController;
  readonly #request: QuoteRequestDetail;

  /** Begins with the offer that the customer has, if there is one. */
  constructor(request: QuoteRequestDetail, start: Partial<QuoteOffer> = {}) {
    const { offerType, durationUnit = '', slotAt, partsIncluded = false } = start;
    // A range survives only if the request doesn't ask for one price; any other type,
    // `onsite_assessment` included, begins as fixed. An absent or unknown unit becomes "day".
    // `hasOwn` keeps inherited names such as "toString" from passing as units.
    super({
      offerType: offerType === 'range' && !request.priceAsk ? 'range' : 'fixed',
      durationUnit: Object.hasOwn(quoteDurationUnits, durationUnit) ? durationUnit : 'day',
      slotAt,
      partsIncluded,
    });
    this.#request = request;
    // Amounts pass through `amountText`, the others through plain `String`; `offer` reads them
    // back with the matching parsers.
    this.amount = field(amountText(start.quotedAmount));
    this.amountMax = field(amountText(start.quotedAmountMax));
    this.duration = field(start.durationValue);
    this.warranty = field(start.warrantyDays);
    this.note = field(start.note);
    this.dotYear = field(start.dotMinYear);
  }

  /**
   * Merges, so unnamed choices stay. A key given as undefined still overwrites: `{ slotAt:
   * undefined }` clears the slot.
   */
  choose(choices: Partial<Choices>): void {
    this.state = { ...this.state, ...choices };
  }

  get offer(): QuoteOfferInput {
    const { offerType, durationUnit, slotAt, partsIncluded } = this.state;
    // Read first because the unit depends on it: without a duration, the chosen "day" isn't passed
    // on either.
    const durationValue = numbers.whole.read(this.duration.text);
    // The upper amount counts only for a range, yet its text stays in the field and is back when
    // the range is chosen again. The tyre year is read only if the request has a `dotCommitment`.
    return {
      offerType,
      quotedAmount: parseQuoteAmount(this.amount.text),
      quotedAmountMax: offerType === 'range' ? parseQuoteAmount(this.amountMax.text) : undefined,
      durationValue,
      durationUnit: durationValue === undefined ? undefined : durationUnit,
      slotAt,
      partsIncluded,
      warrantyDays: numbers.whole.read(this.warranty.text),
      note: this.note.text.trim(),
      dotMinYear: this.#request.dotCommitment && numbers.whole.read(this.dotYear.text),
    };
  }

  /** Why it can't be sent as it is. */
  get fault(): string | undefined {
    // The clock is read on every call, so a draft that had no fault can get one without being
    // touched, once its slot has passed.
    const { priceAsk, dotCommitment } = this.#request;
    const previousAmount = mostQuotedAmount(this.#request);
    return QuoteOfferInput.validate(this.offer, { priceAsk, dotCommitment, previousAmount, now: AppClock.now() });
  }
}
