/** The trades of a workshop, as keys such as "mekanik". */
export interface TradeChoice {
  readonly primary?: string;
  readonly secondary: readonly string[];
}

const MOST_SECONDARY = 5;

export const TradeChoice = {
  /** What the workshop has now, as far as it may be chosen. */
  from: ([primary, ...secondary]: readonly string[]): TradeChoice => ({
    primary,
    secondary: secondary.slice(0, MOST_SECONDARY),
  }),

  withPrimary: ({ secondary }: TradeChoice, primary: string): TradeChoice => ({
    primary,
    secondary: secondary.filter((key) => key !== primary),
  }),

  /** None when there is no room for one more. */
  toggled({ primary, secondary }: TradeChoice, key: string): TradeChoice | undefined {
    if (secondary.includes(key)) return { primary, secondary: secondary.filter((other) => other !== key) };
    return secondary.length < MOST_SECONDARY ? { primary, secondary: [...secondary, key] } : undefined;
  },

  /** The order of the others does not matter. */
  matches: ({ primary, secondary }: TradeChoice, [first, ...others]: readonly string[]): boolean =>
    primary === first && secondary.length === others.length && others.every((key) => secondary.includes(key)),
};
