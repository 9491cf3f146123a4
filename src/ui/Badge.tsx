import classes from './Badge.module.css';

export function Badge({ label }: { label: string | number }) {
  return <span className={classes.badge}>{label}</span>;
}
