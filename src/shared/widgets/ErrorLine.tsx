import type { Ref } from 'react';
import classes from './ErrorLine.module.css';

interface ErrorLineProps {
  /** Nothing is wrong without it. */
  text: string | undefined;
  dataKey?: string;
  ref?: Ref<HTMLParagraphElement>;
}

/** Says beside the button of a form why it did not do what it should. */
export function ErrorLine({ text, dataKey, ref }: ErrorLineProps) {
  return (
    text && (
      <p ref={ref} className={classes.error} role="alert" data-key={dataKey}>
        {text}
      </p>
    )
  );
}
