/*
 * Draws two placeholder boxes in a card. A `height` of 88 gives a content of 54 and a second box
 * of 26.
 */
import { SkeletonBox } from '~/core/theme/motion/SkeletonBox';
import { Card } from './Card';
import classes from './SkeletonCard.module.css';

export function SkeletonCard({ height }: { height: number }) {
  return (
    <Card padding={16}>
      <div className={classes.content} style={{ height: height - 34 }}>
        <SkeletonBox height={14} width={120} />
        <SkeletonBox height={height - 62} />
      </div>
    </Card>
  );
}
