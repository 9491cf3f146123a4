/*
 * Draws a rating as five icons that are read out as one image.
 */
import starOutline from 'icon:star';
import star from 'icon:star-fill';
import { SignalColor } from '~/core/theme/SignalColor';
import { Icon } from '~/ui/Icon';
import classes from './Stars.module.css';

/**
 * Places count from 1, so a rating of 4.5 fills four stars and leaves the fifth as an outline.
 */
export const STARS = [1, 2, 3, 4, 5];

/** What somebody gives a workshop. */
export const Stars = ({ rating, size }: { rating: number; size: number }) => (
  <span className={classes.stars} role="img" aria-label={`5 üzerinden ${rating}`}>
    {STARS.map((place) => (
      <Icon key={place} path={place <= rating ? star : starOutline} size={size} color={SignalColor.amber} />
    ))}
  </span>
);
