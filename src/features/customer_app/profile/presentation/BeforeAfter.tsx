import { Picture } from '~/shared/widgets/Picture';
import classes from './BeforeAfter.module.css';

const SIZE = { aspectRatio: '150 / 112', borderRadius: 12 };

/** One piece of work, as it came and as it left. */
export const BeforeAfter = ({ before, after }: { before: string; after: string }) => (
  <div className={classes.pair}>
    <figure>
      <Picture src={before} style={SIZE} />
      <figcaption>Önce</figcaption>
    </figure>
    <figure>
      <Picture src={after} style={SIZE} />
      <figcaption>Sonra</figcaption>
    </figure>
  </div>
);
