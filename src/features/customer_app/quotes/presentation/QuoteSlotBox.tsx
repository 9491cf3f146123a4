import type { ReactNode } from 'react';
import { useController } from '~/core/container';
import type { NewQuote } from '../NewQuote';
import type { QuoteSlot } from '../quoteSlots';
import classes from './newQuote.module.css';

interface QuoteSlotBoxProps {
  quote: NewQuote;
  slot: QuoteSlot;
  /** False where the field inside says itself what is wrong. */
  saysProblem?: boolean;
  children: ReactNode;
}

/** One part of the form, and what is wrong with it: the form leads to the first of those. */
export function QuoteSlotBox({ quote, slot, saysProblem = true, children }: QuoteSlotBoxProps) {
  const problem = useController(quote).problems[slot];
  return (
    <div className={classes.slot} data-wrong={problem ? slot : undefined}>
      {children}
      {saysProblem && <FieldError message={problem} />}
    </div>
  );
}

function FieldError({ message }: { message: string | undefined }) {
  return (
    message && (
      <p className={classes.problem} role="alert">
        {message}
      </p>
    )
  );
}
