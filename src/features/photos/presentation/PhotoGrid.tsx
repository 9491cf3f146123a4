import {
  memo,
  type ReactNode,
  type RefObject,
  startTransition,
  useDeferredValue,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useHastyTaps } from '~/core/router/useHastyTaps';
import { scrollerOf } from '~/core/utils/scrollerOf';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { Text } from '~/ui/Text';
import { type PhotoGroup, type PhotoRow, photoRows } from '../photoRows';
import classes from './PhotoGrid.module.css';

/** In pixels, as in the style sheet. */
const GAP = 8;
/** In rem. */
const TITLE = 1.5;
/** As much is drawn above and below the screen, for whoever scrolls fast. */
const SPARE = 480;
/** What is drawn changes only after so long a way: less than a row, so that no two come at once. */
const STEP = 80;

interface PhotoGridProps {
  groups: readonly PhotoGroup[];
  /** In rem: with larger text, a tile has more to hold. */
  largestTile?: number;
  /** One tile. */
  children: (photo: VehiclePhoto) => ReactNode;
}

/**
 * Any number of photos in a page that scrolls. Only those near the screen are drawn, and so held in memory. They all
 * lie in one box: when one comes or goes, the others move on, rather than be drawn anew in another row.
 */
export function PhotoGrid({ groups, largestTile = 10, children }: PhotoGridProps) {
  const grid = useRef<HTMLUListElement>(null);
  const { width, rem } = useSizes(grid);
  const seenFrom = useSeenFrom(grid);
  // What is seen comes first, what is around it once that is there.
  const spare = useDeferredValue(SPARE, 0);
  const columns = Math.max(1, Math.ceil(width / (largestTile * rem + GAP)));
  const tile = (width + GAP) / columns;
  const rows = width > 0 ? placed(photoRows(groups, columns), (row) => (row.title ? TITLE * rem + GAP : tile)) : [];
  const drawn = rows.filter(({ top, end }) => end > seenFrom - spare && top < seenFrom + innerHeight + spare);
  const [above, below] = [drawn[0]?.top ?? 0, (rows.at(-1)?.end ?? 0) - (drawn.at(-1)?.end ?? 0)];
  const stopHasty = useHastyTaps(groups.flatMap(({ photos }) => photos.map(({ id }) => id)));
  return (
    <ul
      ref={grid}
      className={classes.grid}
      style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`, paddingTop: above, paddingBottom: below }}
      onClickCapture={stopHasty}
    >
      {drawn.flatMap(({ title, photos }) =>
        title ? (
          <li key={title} className={classes.title}>
            <Text heading weight={700}>
              {title}
            </Text>
          </li>
        ) : (
          photos.map((photo) => <Tile key={photo.id} photo={photo} draw={children} />)
        ),
      )}
    </ul>
  );
}

/** Scrolling draws none of them anew. */
const Tile = memo(function Tile({ photo, draw }: { photo: VehiclePhoto; draw: PhotoGridProps['children'] }) {
  return <li className={classes.tile}>{draw(photo)}</li>;
});

function placed(rows: readonly PhotoRow[], heightOf: (row: PhotoRow) => number) {
  let end = 0;
  return rows.map((row) => {
    const top = end;
    end += heightOf(row);
    return { ...row, top, end };
  });
}

/** How wide the grid is, and how large its text. */
function useSizes(grid: RefObject<HTMLElement | null>) {
  const [width, setWidth] = useState(0);
  const [rem, setRem] = useState(16);
  useLayoutEffect(() => {
    if (!grid.current) return;
    const sizes = new ResizeObserver(([entry]) => {
      const width = entry?.contentRect.width ?? 0;
      // None while another tab is open.
      if (width === 0) return;
      // The photos come with it: in pieces, so that a slow phone can be used meanwhile.
      startTransition(() => {
        setWidth(width);
        setRem(Number.parseFloat(getComputedStyle(document.documentElement).fontSize));
      });
    });
    sizes.observe(grid.current);
    return () => sizes.disconnect();
  }, [grid]);
  return { width, rem };
}

/** How much of the grid has been scrolled past, about. */
function useSeenFrom(grid: RefObject<HTMLElement | null>): number {
  const [seenFrom, setSeenFrom] = useState(0);
  useLayoutEffect(() => {
    const scroller = scrollerOf(grid.current);
    const look = () => {
      if (grid.current) setSeenFrom(-Math.round(grid.current.getBoundingClientRect().top / STEP) * STEP);
    };
    look();
    scroller?.addEventListener('scroll', look, { passive: true });
    return () => scroller?.removeEventListener('scroll', look);
  }, [grid]);
  return seenFrom;
}
