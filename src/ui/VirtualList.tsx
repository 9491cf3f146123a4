import {
  defaultRangeExtractor,
  measureElement,
  type Range,
  useVirtualizer,
  type VirtualItem,
  type Virtualizer,
} from '@tanstack/react-virtual';
import {
  memo,
  type ReactNode,
  type RefObject,
  startTransition,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { scrollerOf } from '~/core/utils/scrollerOf';
import classes from './VirtualList.module.css';

const OVERSCAN = 4;
/** Enough for any screen. */
const FIRST = 30;
/** What a list adds to itself in each frame while it opens, of the window's height. */
const STEP_SHARE = 0.25;
/** After so many it fills the screen. */
const STEPS = 4;

interface VirtualListProps<T> {
  items: readonly T[];
  /** When absent, they go by their place: for items that come without ids and hold no state. */
  keyOf?: (item: T) => string;
  /** About how high one item is; the true height is measured once it is drawn. */
  itemHeight: number;
  /** Which item to open at; it then stands a little above the middle. */
  startAt?: number;
  /** An item that is drawn wherever it stands, since a tour leads there. */
  keeps?: T;
  /** What somebody searches or filters by. When that changes, the page stays where it is, and not the rows. */
  wanted?: unknown;
  children: (item: T, index: number) => ReactNode;
  label?: string;
}

/** A list of any length in a page that scrolls: only what is on the screen, and a little more, is drawn. */
export function VirtualList<T>(props: VirtualListProps<T>) {
  const { items, keyOf, itemHeight, startAt = 0, keeps, wanted, children, label } = props;
  const list = useRef<HTMLUListElement>(null);
  const [place, setPlace] = useState<Place>();
  useLayoutEffect(() => {
    const scroller = scrollerOf(list.current);
    if (!list.current || !scroller) return;
    const beginning = beginningIn(scroller, list.current);
    const found = () => setPlace({ scroller, beginning });
    // What stands at the top is right without it.
    if (startAt <= 0 && scroller.scrollTop <= 0) return startTransition(found);
    if (startAt > 0) {
      const above = 0.3 * (scroller.clientHeight - itemHeight);
      scroller.scrollTop = beginning + startAt * itemHeight - above;
    }
    found();
  }, [startAt, itemHeight]);
  useFollowedBeginning(list, place, setPlace);
  // At its top it is drawn bit by bit: a few rows a frame, then what is around. Further down, all that is above has a
  // say.
  const [step, setStep] = useState(startAt > 0 ? STEPS : 0);
  const isWhole = step === STEPS;
  useEffect(() => {
    if (isWhole) return;
    const frame = requestAnimationFrame(() => startTransition(() => setStep(step + 1)));
    return () => cancelAnimationFrame(frame);
  }, [isWhole, step]);
  const count = isWhole ? items.length : Math.min(items.length, FIRST);
  const most = isWhole ? count : Math.ceil(((step + 1) * STEP_SHARE * innerHeight) / itemHeight);
  // With another function, all items would be placed anew each time that the list is drawn.
  const [key] = useState(() => keyOf);
  const kept = keeps === undefined ? -1 : items.indexOf(keeps);
  const virtualizer = useVirtualizer({
    count,
    rangeExtractor: useCallback(
      (range: Range) => {
        const drawn = defaultRangeExtractor(range).slice(0, most);
        if (kept < 0 || kept >= range.count || drawn.includes(kept)) return drawn;
        return [...drawn, kept].sort((a, b) => a - b);
      },
      [kept, most],
    ),
    getScrollElement: () => place?.scroller ?? null,
    estimateSize: () => itemHeight,
    measureElement: startAt > 0 ? measureShown : measureLaidOut,
    getItemKey: useCallback((index: number) => key?.(items[index]!) ?? index, [key, items]),
    scrollMargin: place?.beginning ?? 0,
    initialRect: { width: 0, height: startAt > 0 ? 0 : innerHeight },
    overscan: isWhole ? OVERSCAN : 0,
    // Drawn together with what else a scroll changes: there are rows to spare around the screen.
    useFlushSync: false,
  });
  const drawn = virtualizer.getVirtualItems();
  useHeldRows(items, wanted, virtualizer);
  const beginning = virtualizer.options.scrollMargin;
  const below = virtualizer.getTotalSize() - ((drawn.at(-1)?.end ?? beginning) - beginning);
  const left = below + (items.length - count) * itemHeight;
  return (
    <ul ref={list} className={classes.list} style={{ paddingBottom: left }} aria-label={label}>
      {drawn.map(({ index, key, start }, i) => (
        <li
          key={key}
          ref={virtualizer.measureElement}
          data-index={index}
          aria-setsize={items.length}
          aria-posinset={index + 1}
          className={classes.item}
          style={{ marginTop: start - (drawn[i - 1]?.end ?? beginning) }}
        >
          <Item item={items[index]!} index={index} draw={children} />
        </li>
      ))}
    </ul>
  );
}

interface Place {
  readonly scroller: HTMLElement;
  /** How far from the top of all that scrolls the list begins. */
  readonly beginning: number;
}

type Measured = [
  item: HTMLElement,
  entry: ResizeObserverEntry | undefined,
  list: Virtualizer<HTMLElement, HTMLElement>,
];

/**
 * What is hidden has no height, and would seem to grow above what is seen once it is shown: the page would scroll. Not
 * rounded, or all rows would twitch whenever one above them goes.
 */
function measureShown(...[item, entry, list]: Measured): number {
  if (!item.offsetParent) return knownHeight(item, list);
  return entry?.borderBoxSize[0]?.blockSize ?? measureElement(item, entry, list);
}

/**
 * To ask for a height before the browser has laid out the page by itself would cost a slow phone another round of it.
 */
function measureLaidOut(...[item, entry, list]: Measured): number {
  return entry ? measureShown(item, entry, list) : knownHeight(item, list);
}

const knownHeight = (item: HTMLElement, list: Virtualizer<HTMLElement, HTMLElement>) =>
  list.measurementsCache[list.indexFromElement(item)]?.size ?? list.options.estimateSize(0);

/** A hidden list is taken to begin at the top, for the same reason. */
const beginningIn = (scroller: HTMLElement, list: HTMLElement) =>
  Math.max(0, list.getBoundingClientRect().top - scroller.getBoundingClientRect().top + scroller.scrollTop);

/** What stands above the list may come later, or go. It matters from the first scroll on. */
function useFollowedBeginning(
  list: RefObject<HTMLUListElement | null>,
  place: Place | undefined,
  onMoved: (place: Place) => void,
) {
  useLayoutEffect(() => {
    if (!place) return;
    const { scroller, beginning } = place;
    const look = () => {
      const now = list.current ? beginningIn(scroller, list.current) : beginning;
      if (Math.abs(now - beginning) >= 1) onMoved({ scroller, beginning: now });
    };
    // Before anything else answers to the scroll: the page is still laid out then.
    scroller.addEventListener('scroll', look, { capture: true, passive: true });
    return () => scroller.removeEventListener('scroll', look, { capture: true });
  }, [list, place, onMoved]);
}

/** What comes above the rows in sight, as when a colleague adds an order, or goes there, moves nothing under a thumb. */
function useHeldRows(items: readonly unknown[], wanted: unknown, list: Virtualizer<HTMLElement, HTMLElement>) {
  const last = useRef<{ items: readonly unknown[]; wanted: unknown; rows: readonly VirtualItem[] }>(undefined);
  useLayoutEffect(() => {
    const before = last.current;
    last.current = { items, wanted, rows: list.getVirtualItems() };
    const { scrollElement: scroller, measurementsCache } = list;
    if (!before || before.items === items || before.wanted !== wanted) return;
    if (!scroller || scroller.scrollTop <= 0) return;
    const [top, bottom] = [scroller.scrollTop, scroller.scrollTop + scroller.clientHeight];
    const starts = new Map(measurementsCache.map(({ key, start }) => [key, start]));
    const shifts = before.rows
      .filter(({ key, start, end }) => starts.has(key) && end > top && start < bottom)
      .map(({ key, start }) => starts.get(key)! - start);
    // One of them may itself have gone to another place.
    scroller.scrollTop += shifts.sort((a, b) => Math.abs(a) - Math.abs(b))[0] ?? 0;
  });
}

interface ItemProps<T> {
  item: T;
  index: number;
  draw: (item: T, index: number) => ReactNode;
}

function DrawnItem<T>({ item, index, draw }: ItemProps<T>) {
  return draw(item, index);
}

/** Scrolling moves the items without drawing them anew. */
const Item = memo(DrawnItem) as typeof DrawnItem;
