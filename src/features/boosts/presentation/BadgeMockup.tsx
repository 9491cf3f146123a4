/*
 * Draws a sample workshop card with the emergency badge laid over its picture. The buttons are
 * plain text, and the name is the trade's label rather than that of the business.
 */
import type { TradeVisual } from '~/shared/tradeVisuals';
import type { AdMockImage } from '../adPlacements';
import classes from './AdMockups.module.css';
import { AdPicture } from './AdPicture';

interface BadgeMockupProps {
  trade: TradeVisual;
  image: AdMockImage;
  /**
   * When undefined or empty, its line is left out and the buttons move up.
   */
  location: string | undefined;
}

/** The workshop's card with the badge of those who come in an emergency. */
export const BadgeMockup = ({ trade, image, location }: BadgeMockupProps) => (
  <div className={classes.badgeCard} data-key="ad-visual-badge">
    <div className={classes.badgePicture}>
      <AdPicture {...image} />
      <b className={classes.badge}>
        ACİL SERVİS · <i>Sponsorlu · Reklam</i>
      </b>
    </div>
    <div className={classes.badgeWords}>
      <b className={classes.line}>{trade.label}</b>
      {location && <span className={classes.line}>{location}</span>}
      <div className={classes.badgeButtons}>
        <b>Ara</b>
        <span>WhatsApp</span>
      </div>
    </div>
  </div>
);
