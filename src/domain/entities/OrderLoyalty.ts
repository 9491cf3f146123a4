import { decimal, isTrue, type JsonObject, onlyFilledText } from '~/core/utils/json';

const STATES = ['progress', 'eligible', 'applied', 'closed', 'none'] as const;

/** Where the vehicle of one order stands in the workshop's loyalty programme. Amounts are in lira. */
export interface OrderLoyalty {
  readonly state: (typeof STATES)[number];
  /** Services that count so far, of as many as are needed for the reward. */
  readonly visits?: number;
  readonly needed?: number;
  /** Which service of the vehicle this is. */
  readonly visitNumber?: number;
  /** The discount as the server words it. */
  readonly reward?: string;
  /** The programme is paused or over; the right came before that. */
  readonly grace: boolean;
  readonly canRevert: boolean;
  /** What the reward would take off the work as it is priced today. */
  readonly discountPreview?: number;
  readonly discount?: number;
  readonly expectedDiscount?: number;
  /** The price of the work has changed since the discount was given. */
  readonly stale: boolean;
}

export const wholeLike = (value: unknown): number | undefined => {
  const number = decimal(value);
  return number === undefined ? undefined : Math.trunc(number);
};

export const OrderLoyalty = {
  /** None when its state is not one that the app knows. */
  fromJson(json: Readonly<JsonObject> | undefined): OrderLoyalty | undefined {
    const state = STATES.find((known) => known === json?.state);
    if (!json || !state) return undefined;
    return {
      state,
      visits: wholeLike(json.visits),
      needed: wholeLike(json.needed),
      visitNumber: wholeLike(json.visit_number),
      reward: onlyFilledText(json.reward),
      grace: isTrue(json.grace),
      canRevert: isTrue(json.can_revert),
      discountPreview: decimal(json.discount_preview_try),
      discount: decimal(json.discount_try),
      expectedDiscount: decimal(json.expected_discount_try),
      stale: isTrue(json.stale),
    };
  },
};
