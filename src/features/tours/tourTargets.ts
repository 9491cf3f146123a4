import { Rect } from '~/core/utils/Rect';
import type { TourKey } from '~/shared/tours/TourKeys';
import type { TourSight, TourTargets } from './TourRun';

const ENOUGH = 0.9;

/**
 * The view that a tour has to point at, on the topmost page: pages below may hold the same one, and so may that of a
 * tab which is just fading out.
 */
export function findTourTarget(tourKey: TourKey): Element | undefined {
  const found = document.querySelector(
    `[data-page-on-top] [data-tour="${tourKey}"]:not([data-page-on-top] [data-covered] *) > *`,
  );
  let view = found;
  // What has no box of its own stands for the view in it.
  while (view && getComputedStyle(view).display === 'contents') view = view.firstElementChild;
  return view ?? undefined;
}

function* scrollersOf(view: Element): Generator<Element> {
  for (let box = view.parentElement; box; box = box.parentElement) {
    if (!/^visible( visible)?$/.test(getComputedStyle(box).overflow)) yield box;
  }
}

const common = (a: Rect, b: Rect): Rect => ({
  left: Math.max(a.left, b.left),
  top: Math.max(a.top, b.top),
  right: Math.min(a.right, b.right),
  bottom: Math.min(a.bottom, b.bottom),
});

/** What the boxes around a view leave to see of anything there. */
function windowOn(view: Element, screen: Rect): Rect {
  return [...scrollersOf(view)].map((box) => box.getBoundingClientRect()).reduce(common, screen);
}

function see(view: Element | undefined, screen: Rect): TourSight {
  const whole: Rect | undefined = view?.getBoundingClientRect();
  if (!view || !whole || Rect.isEmpty(whole) || Rect.isEmpty(screen)) return { seen: 'missing' };
  const window = windowOn(view, screen);
  const seen = common(whole, window);
  if (Rect.isEmpty(seen)) return { seen: 'offscreen' };
  const most = Math.min(Rect.width(whole), Rect.width(window)) * Math.min(Rect.height(whole), Rect.height(window));
  const part = {
    left: seen.left - screen.left,
    top: seen.top - screen.top,
    right: seen.right - screen.left,
    bottom: seen.bottom - screen.top,
  };
  return { seen: Rect.area(seen) / most < ENOUGH ? 'partial' : 'visible', part };
}

/** At once, so that the next frame finds it in its place. */
function scrollTo(view: Element, screen: Rect): boolean {
  const scrollers = [...scrollersOf(view)];
  const places = () => scrollers.flatMap(({ scrollTop, scrollLeft }) => [scrollTop, scrollLeft]);
  const former = places();
  const isTall = view.getBoundingClientRect().height > Rect.height(windowOn(view, screen));
  view.scrollIntoView({ block: isTall ? 'start' : 'center', inline: 'nearest', behavior: 'instant' });
  return places().some((place, i) => Math.abs(place - former[i]!) > 0.5);
}

/** The controls of the topmost page as they are seen from a view that lies over the whole app. */
export function tourTargetsFrom(overlay: () => Element | null): TourTargets {
  const screen = (): Rect => overlay()?.getBoundingClientRect() ?? { left: 0, top: 0, right: 0, bottom: 0 };
  return {
    see: (target) => see(findTourTarget(target), screen()),
    scrollTo: (target) => {
      const view = findTourTarget(target);
      return view !== undefined && scrollTo(view, screen());
    },
  };
}
