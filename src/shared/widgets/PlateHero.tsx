import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useRouter } from '~/core/router';
import { AppMotion } from '~/core/theme/AppMotion';
import classes from './PlateHero.module.css';

const FLIGHT_MS = 200;

/** The first plate on the screen with each tag. Later ones come from there and return to it. */
const homes = new Map<string, HTMLElement>();

interface PlateHeroProps {
  tag: string;
  children: ReactNode;
}

/** Lets a plate fly between two pages that show it under the same tag. */
export function PlateHero({ tag, children }: PlateHeroProps) {
  const hero = useRef<HTMLSpanElement>(null);
  const router = useRouter();
  useLayoutEffect(() => {
    const plate = hero.current!;
    const home = homes.get(tag);
    if (!home) {
      homes.set(tag, plate);
      return () => void homes.delete(tag);
    }
    fly(home, plate);
    return router.stack.listen(() => requestAnimationFrame(() => fly(plate, homes.get(tag))));
  }, [tag, router]);
  return (
    <span ref={hero} className={classes.hero}>
      {children}
    </span>
  );
}

PlateHero.order = (id: string) => `plate-order-${id}`;
PlateHero.vehicle = (id: string) => `plate-vehicle-${id}`;

/** Only from a page that has just been left to the one that is open now. */
function fly(from: HTMLElement, to: HTMLElement | undefined): void {
  if (!to || AppMotion.reduceMotion() || !from.closest('[data-covered]') || to.closest('[data-covered]')) return;
  const ends = [from, to];
  // Before iOS 17.4, nobody can tell, and none flies.
  if (!ends.every((plate) => plate.checkVisibility?.({ visibilityProperty: true }))) return;
  const start = from.getBoundingClientRect();
  const end = restingPlace(to);
  const flying = to.cloneNode(true) as HTMLElement;
  flying.classList.add(classes.flying!);
  Object.assign(flying.style, { left: `${end.x}px`, top: `${end.y}px`, width: `${end.width}px` });
  document.body.append(flying);
  const offset = `${start.x - end.x}px ${start.y - end.y}px`;
  const timing = { duration: FLIGHT_MS, easing: AppMotion.easing.standard };
  const flight = flying.animate({ translate: [offset, '0'], scale: [start.width / end.width, 1] }, timing);
  flight.onfinish = () => flying.remove();
  for (const plate of ends) plate.animate({ opacity: [0, 0] }, FLIGHT_MS);
}

/** Where a plate will stand: a page that comes in still grows a little, from the middle of the screen. */
function restingPlace(plate: HTMLElement) {
  const { x, y, width } = plate.getBoundingClientRect();
  const fullWidth = Number.parseFloat(getComputedStyle(plate).width);
  const grown = (at: number, middle: number) => middle + ((at - middle) * fullWidth) / width;
  return { x: grown(x, innerWidth / 2), y: grown(y, innerHeight / 2), width: fullWidth };
}
