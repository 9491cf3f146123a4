/*
 * Wraps a `TextField` for amounts and repeats the typed text below it as a formatted price.
 */
import { useController } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { numbers } from '~/ui/form/numbers';
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { parseQuoteAmount } from '../parseQuoteAmount';

interface QuoteAmountFieldProps {
  controller: TextController;
  label: string;
  autoFocus?: boolean;
  dataKey: string;
}

/** Shows below what is typed which price the customer will get. */
export function QuoteAmountField({ controller, ...field }: QuoteAmountFieldProps) {
  // Subscribes to the text, so the price follows each change.
  const amount = parseQuoteAmount(useController(controller));
  // The non-breaking space holds the helper's line open while there is no amount, so the layout
  // doesn't jump.
  return (
    <TextField
      controller={controller}
      number={numbers.amount}
      helper={amount === undefined ? '\u00a0' : FormatUtils.tl(amount)}
      {...field}
    />
  );
}
