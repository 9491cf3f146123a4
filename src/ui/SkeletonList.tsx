import { SkeletonCard } from './SkeletonCard';
import classes from './SkeletonList.module.css';

interface SkeletonListProps {
  count?: number;
  itemHeight?: number;
}

/** Stands in the place of a list on its first load. */
export function SkeletonList({ count = 5, itemHeight = 88 }: SkeletonListProps) {
  return (
    <div className={classes.list} role="status" aria-label="Yükleniyor" data-key="skeleton-list">
      {Array.from({ length: count }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cards are all alike
        <SkeletonCard key={i} height={itemHeight} />
      ))}
    </div>
  );
}
