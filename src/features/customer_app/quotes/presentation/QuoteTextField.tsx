import type { ComponentProps } from 'react';
import { useController } from '~/core/container';
import { TextField } from '~/ui/TextField';
import type { NewQuote } from '../NewQuote';
import { QuoteSlotBox } from './QuoteSlotBox';

interface QuoteTextFieldProps
  extends Pick<
    ComponentProps<typeof TextField>,
    | 'label'
    | 'hint'
    | 'helper'
    | 'minLines'
    | 'maxLines'
    | 'maxLength'
    | 'inputMode'
    | 'autoCapitalize'
    | 'autoComplete'
    | 'suggestions'
    | 'format'
  > {
  quote: NewQuote;
  slot: keyof NewQuote['texts'];
}

export function QuoteTextField({ quote, slot, ...field }: QuoteTextFieldProps) {
  const problem = useController(quote).problems[slot];
  return (
    <QuoteSlotBox quote={quote} slot={slot} saysProblem={false}>
      <TextField
        {...field}
        controller={quote.texts[slot]}
        error={problem}
        onChanged={() => quote.corrected(slot)}
        dataKey={`quote-${slot}`}
      />
    </QuoteSlotBox>
  );
}
