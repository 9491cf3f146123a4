/*
 * Checks the rules of a choice of trades on plain lists, whose first key is the main trade.
 */
import { expect, test } from 'vitest';
import { TradeChoice } from './TradeChoice';

const NOW = ['mekanik', 'lastik', 'klima'];

test('only another combination of trades is a change', () => {
  const choice = TradeChoice.from(NOW);
  expect(TradeChoice.matches(choice, NOW)).toBe(true);
  expect(TradeChoice.matches(choice, ['mekanik', 'klima', 'lastik'])).toBe(true);
  expect(TradeChoice.matches(choice, ['mekanik', 'lastik'])).toBe(false);
  // More than can be chosen today.
  const seven = ['mekanik', 'lastik', 'klima', 'egzoz', 'turbo', 'lpg', 'aku'];
  // Seven keys are one main trade and six others, of which the sixth, "aku", is cut off. Five
  // against six is no match, so such a workshop counts as changed from the start.
  expect(TradeChoice.from(seven).secondary).toHaveLength(5);
  expect(TradeChoice.matches(TradeChoice.from(seven), seven)).toBe(false);
});

test('a trade is the main one or one beside it, and there are five of those at most', () => {
  const main = TradeChoice.withPrimary(TradeChoice.from(NOW), 'lastik');
  // The old main trade "mekanik" is dropped, not moved to the others.
  expect(main).toEqual({ primary: 'lastik', secondary: ['klima'] });
  const full = { primary: 'mekanik', secondary: ['lastik', 'klima', 'egzoz', 'turbo', 'lpg'] };
  expect(TradeChoice.toggled(full, 'aku')).toBeUndefined();
  expect(TradeChoice.toggled(full, 'klima')?.secondary).toEqual(['lastik', 'egzoz', 'turbo', 'lpg']);
});
