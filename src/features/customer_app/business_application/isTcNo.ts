const sum = (digits: readonly number[]) => digits.reduce((total, digit) => total + digit, 0);

/** Whether the last two digits of a national identity number follow from the others. */
export function isTcNo(text: string): boolean {
  const typed = text.replace(/\s/g, '');
  if (!/^[1-9]\d{10}$/.test(typed)) return false;
  const digits = [...typed].map(Number);
  const odd = sum([0, 2, 4, 6, 8].map((place) => digits[place]!));
  const even = sum([1, 3, 5, 7].map((place) => digits[place]!));
  // Never below zero, as the remainder itself may be.
  const tenth = (((odd * 7 - even) % 10) + 10) % 10;
  return tenth === digits[9] && sum(digits.slice(0, 10)) % 10 === digits[10];
}
