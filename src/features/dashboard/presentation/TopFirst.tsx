import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { AtOnce } from '~/ui/OneByOne';
import { Parts } from '~/ui/Parts';
import classes from './TopFirst.module.css';

const StepContext = createContext(0);

interface TopFirstProps {
  /** How many frames it takes after the first, in which all that stands in no `Below` is seen. */
  steps: number;
  /** Until then it is out of sight. */
  isSeen: boolean;
  children: ReactNode;
}

/** A long page that was drawn out of sight and comes to light: laid out in one frame, it would hold up a slow phone. */
export function TopFirst({ steps, isSeen, children }: TopFirstProps) {
  const [step, setStep] = useState(0);
  useEffect(() => {
    if (!isSeen || step === steps) return;
    const frame = requestAnimationFrame(() => setStep(step + 1));
    return () => cancelAnimationFrame(frame);
  }, [isSeen, step, steps]);
  return (
    <StepContext value={isSeen ? step : 0}>
      <AtOnce value={true}>{children}</AtOnce>
    </StepContext>
  );
}

interface BelowProps {
  /** With which step it is seen. */
  step: number;
  children: ReactNode;
}

/** What stands below the first screenful of a `TopFirst`. */
export const Below = ({ step, children }: BelowProps) => (
  <div className={classes.below} hidden={use(StepContext) < step}>
    <Parts>{children}</Parts>
  </div>
);
