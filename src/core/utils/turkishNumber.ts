interface NumberForm {
  /** Digits after the comma. */
  readonly least?: number;
  readonly most: number;
  readonly unit?: string;
}

/** Up to that much, what a number stands for can differ from what it is: 1.005 is a little less. */
const HAIR = 1 + Number.EPSILON;

/**
 * Writes numbers as Turkish does: "1.250,5", "-₺3". The browser can do it as well, but a slow phone takes a tenth of a
 * second to get ready for it.
 */
export const turkishNumber =
  ({ least = 0, most, unit = '' }: NumberForm) =>
  (n: number): string => {
    const [whole = '', digits = ''] = (Math.abs(n) * HAIR).toFixed(most).split('.');
    const after = digits.slice(0, least) + digits.slice(least).replace(/0+$/, '');
    const text = unit + whole.replace(/\B(?=(\d{3})+$)/g, '.') + (after && `,${after}`);
    // Nothing to pay is "₺0", never "-₺0".
    return n < 0 && /[1-9]/.test(text) ? `-${text}` : text;
  };
