import type { AdMockImage } from '../adPlacements';
import classes from './AdMockups.module.css';
import { ShowcaseImage } from './ShowcaseImage';

/** The workshop's photograph, else the drawing that stands for its trade. */
export const AdPicture = ({ asset, photo }: AdMockImage) => (
  <ShowcaseImage address={photo}>
    <span className={classes.drawing}>
      <img src={asset} alt="" />
    </span>
  </ShowcaseImage>
);
