/*
 * Calculates typed sums in one pass, without brackets, and formats amounts for a field.
 */
import { parseDecimal } from './json';
import { toKurus } from './toKurus';

export const MoneyCalc = {
  /** "2+3×4" as 14, to the kuruş; none while the text is no complete calculation. */
  evaluate(expression: string): number | undefined {
    const text = expression.replaceAll(' ', '').replaceAll(',', '.');
    const terms: number[] = [];
    // The added "+" makes the first number a term, so pop() always finds one. "10-6÷4" stacks 10
    // and -6, turns -6 into -1.5 and adds up to 8.5.
    for (const [, operator, operand = ''] of `+${text}`.matchAll(/([+\-×÷*/])([^+\-×÷*/]*)/g)) {
      const number = parseDecimal(operand);
      if (number === undefined) return undefined;
      if (operator === '+') terms.push(number);
      else if (operator === '-') terms.push(-number);
      else if (operator === '×' || operator === '*') terms.push(terms.pop()! * number);
      else if (number === 0) return undefined;
      else terms.push(terms.pop()! / number);
    }
    const result = toKurus(terms.reduce((sum, term) => sum + term)) / 100;
    // Catches results too large for a number.
    return Number.isFinite(result) ? result : undefined;
  },

  /** "1250", "12.50" */
  toField: (amount: number): string =>
    Number.isInteger(amount) ? amount.toFixed(0) : (toKurus(amount) / 100).toFixed(2),
};
