import { parseDecimal } from './json';

/** Halves go away from zero. 15 digits undo what binary fractions add: 1.005 × 100 is 100.49999999999999. */
function toKurus(amount: number): number {
  const kurus = Math.round(Number((Math.abs(amount) * 100).toPrecision(15)));
  return amount < 0 && kurus > 0 ? -kurus : kurus;
}

export const MoneyCalc = {
  /** "2+3×4" as 14, to the kuruş; none while the text is no complete calculation. */
  evaluate(expression: string): number | undefined {
    const text = expression.replaceAll(' ', '').replaceAll(',', '.');
    const terms: number[] = [];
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
    return Number.isFinite(result) ? result : undefined;
  },

  /** "1250", "12.50" */
  toField: (amount: number): string =>
    Number.isInteger(amount) ? amount.toFixed(0) : (toKurus(amount) / 100).toFixed(2),
};
