import { initials } from '../initials';
import classes from './CustomerAvatar.module.css';

interface CustomerAvatarProps {
  name: string;
  /** In pixels at the phone's usual text size. */
  radius: number;
}

/** Stands beside the name, so only eyes need it. */
export function CustomerAvatar({ name, radius }: CustomerAvatarProps) {
  return (
    <span className={classes.circle} style={{ fontSize: `${(radius * 0.7) / 16}rem` }} aria-hidden>
      {initials(name)}
    </span>
  );
}
