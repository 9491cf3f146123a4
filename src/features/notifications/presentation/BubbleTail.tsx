import classes from './BubbleTail.module.css';

/** The tail of an outgoing message. Stands in the bubble, beyond its upper end corner. */
export function BubbleTail({ color }: { color: string }) {
  return (
    <svg className={classes.tail} width={6} height={8} fill={color} aria-hidden>
      <path d="M0 0h6L0 8z" />
    </svg>
  );
}
