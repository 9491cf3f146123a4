import { parseAmount, parseQuantity, parseWhole } from '~/core/utils/typedNumbers';

/** What a field for a number does: see `numbers`. */
export interface NumberKind {
  readonly inputMode: 'decimal' | 'numeric';
  /** Says what is wrong with a text that can't be read as such a number. The field may stay empty. */
  readonly check?: (text: string) => string | undefined;
}

/** What can't be read as such a number is refused at the field: whoever saves it reads it in the same way. */
const readBy = (read: (text: string) => number | undefined, fault: string) => ({
  read,
  check: (text: string) => (text.trim() && read(text) === undefined ? fault : undefined),
});

/** The numbers that people type. */
export const numbers = {
  /** Money. */
  amount: { inputMode: 'decimal', ...readBy(parseAmount, 'Geçerli bir tutar girin') },
  /** What is measured, or can be halved. */
  quantity: { inputMode: 'decimal', ...readBy(parseQuantity, 'Geçerli bir sayı girin') },
  /** Pieces, days, kilometres. */
  whole: { inputMode: 'numeric', ...readBy(parseWhole, 'Tam sayı girin') },
  /** Kept as the text that it is: whoever reads that says what is wrong with it. */
  asTyped: { inputMode: 'decimal' },
} as const satisfies Record<string, NumberKind>;
