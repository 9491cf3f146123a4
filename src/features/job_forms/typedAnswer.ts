import { numbers } from '~/ui/form/numbers';
import { JobFormFieldDef } from './JobFormFieldDef';

/** What is kept of a typed number. Where none can be made of it, that is the text itself, to be called wrong. */
export function typedAnswer(field: JobFormFieldDef, typed: string): number | string | undefined {
  // In money, and where there are no fractions, "125.000" can only be a hundred thousand and more.
  const partsThousands = field.unit === 'tl' || JobFormFieldDef.isInteger(field);
  return (partsThousands ? numbers.amount : numbers.quantity).read(typed) ?? (typed.trim() || undefined);
}
