import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import { type PhotoGroup, photoRows } from '../photoRows';
import classes from './PhotoGrid.module.css';

const GAP = 8;

const remInPixels = () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize);

const columnsIn = (width: number, largest: number) => Math.max(1, Math.ceil(width / (largest * remInPixels() + GAP)));

interface PhotoGridProps {
  groups: readonly PhotoGroup[];
  /** In rem: with larger text, a tile has more to hold. */
  largestTile?: number;
  /** One tile. */
  children: (photo: VehiclePhoto) => ReactNode;
}

/** Any number of photos in a page that scrolls. Only those near the screen are drawn, and so held in memory. */
export function PhotoGrid({ groups, largestTile = 10, children }: PhotoGridProps) {
  const grid = useRef<HTMLDivElement>(null);
  const [columns, setColumns] = useState<number>();
  useLayoutEffect(() => {
    if (!grid.current) return;
    setColumns(columnsIn(grid.current.clientWidth, largestTile));
    const sizes = new ResizeObserver(([entry]) => {
      const width = entry?.contentRect.width;
      // None while another tab is open.
      if (width) setColumns(columnsIn(width, largestTile));
    });
    sizes.observe(grid.current);
    return () => sizes.disconnect();
  }, [largestTile]);
  return (
    <div ref={grid}>
      {columns && (
        <VirtualList
          items={photoRows(groups, columns)}
          keyOf={({ key }) => key}
          itemHeight={largestTile * remInPixels()}
          gap={GAP}
        >
          {({ title, photos }) =>
            title ? (
              <Text heading weight={700}>
                {title}
              </Text>
            ) : (
              <div className={classes.row} style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}>
                {photos.map((photo) => (
                  <div key={photo.id} className={classes.tile}>
                    {children(photo)}
                  </div>
                ))}
              </div>
            )
          }
        </VirtualList>
      )}
    </div>
  );
}
