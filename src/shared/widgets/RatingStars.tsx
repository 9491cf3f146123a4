import starOutline from 'icon:star';
import star from 'icon:star-fill';
import type { SignalColor } from '~/core/theme/SignalColor';
import { Icon } from '~/ui/Icon';
import classes from './RatingStars.module.css';

export const STARS = [1, 2, 3, 4, 5];

interface RatingStarsProps {
  rating: number;
  color: SignalColor;
  size?: number;
}

/** What a customer gives, out of five stars. */
export function RatingStars({ rating, color, size = 16 }: RatingStarsProps) {
  return (
    <span className={classes.stars} role="img" aria-label={`5 üzerinden ${rating}`}>
      {STARS.map((place) => (
        <Icon key={place} path={place <= rating ? star : starOutline} size={size} color={color} />
      ))}
    </span>
  );
}
