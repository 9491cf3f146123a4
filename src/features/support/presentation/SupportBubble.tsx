import classes from './SupportBubble.module.css';

interface SupportBubbleProps {
  /** Written by the member, not by the support team. */
  mine: boolean;
  /** Who wrote it, and when. */
  meta: string;
  body: string;
  dataKey?: string;
}

/** What one side of a talk with the support team has written. */
export function SupportBubble({ mine, meta, body, dataKey }: SupportBubbleProps) {
  return (
    <div className={mine ? classes.mine : classes.theirs} data-key={dataKey}>
      <p className={classes.meta}>{meta}</p>
      {body && <p className={classes.body}>{body}</p>}
    </div>
  );
}
