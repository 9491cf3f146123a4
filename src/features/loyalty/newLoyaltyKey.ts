/**
 * Makes a new random key, prefixed `mob-`, on each call.
 */
export const newLoyaltyKey = (): string => `mob-${crypto.randomUUID()}`;
