/*
 * Draws the messenger's snack and keeps it and the page out of each other's way. The wanted snack
 * passes through `useInTurn`, which holds the old one until it has left, and the result drives all
 * the rest. `useKeepClear` measures how far the bar must be lifted above marked elements, and
 * `useRoomToScroll` tells pages its height. A layer that opens on the router's stack asks the
 * messenger to make way.
 */
import close from 'icon:close';
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useController } from '~/core/container';
import { useAppHost } from '~/core/router/AppContext';
import type { Snack } from '~/core/router/SnackMessenger';
import { AppMotion } from '~/core/theme/AppMotion';
import { IconButton } from '~/ui/IconButton';
import { reveal } from './reveal';
import classes from './SnackHost.module.css';

const LEAVE_MS = 150;

/** Draws the app's snack bar, above whatever page, sheet or dialog is open. */
export function SnackHost() {
  const { router, messenger } = useAppHost();
  const wanted = useController(messenger);
  const shown = useInTurn(wanted);
  const place = useRef<HTMLDivElement>(null);
  const bar = useRef<HTMLDivElement>(null);
  const lift = useKeepClear(place, shown !== undefined);
  useRoomToScroll(bar, shown);
  useEffect(
    () =>
      router.stack.listen((items, before) => {
        // Only a stack that has grown with a layer on top counts; closing something or opening
        // another kind of item leaves the message alone.
        if (items.length > before.length && items.at(-1)?.kind === 'layer') messenger.makeWay();
      }),
    [router, messenger],
  );

  const act = (run: () => void) => {
    // Has to come first: `run` may show a snack of its own, which hiding afterwards would take
    // away.
    messenger.hide();
    run();
  };
  // While the two differ, the old snack is still drawn but has lost its shown look.
  const look = shown && shown === wanted ? `${classes.bar} ${classes.shown}` : classes.bar;
  return (
    <div ref={place} className={classes.place}>
      <div ref={bar} className={look} data-key={shown?.dataKey}>
        <div className={classes.content} role="status">
          {shown?.content}
        </div>
        {shown && (
          <div className={classes.buttons}>
            {shown.action && (
              <button type="button" className={classes.action} onClick={() => act(shown.action!.onPressed)}>
                {shown.action.label}
              </button>
            )}
            <IconButton icon={close} tooltip="Kapat" onPressed={() => messenger.hide()} />
          </div>
        )}
      </div>
      <div className={classes.lift} style={{ height: lift }} />
    </div>
  );
}

/** The snack that is drawn: an earlier one leaves before the next comes. */
function useInTurn(wanted: Snack | undefined): Snack | undefined {
  const [shown, setShown] = useState(wanted);
  useEffect(() => {
    if (shown === wanted) return;
    // The first snack comes after 0 ms, the next one after 150. If a third is wanted meanwhile,
    // the cleanup drops the timer and the second is never drawn.
    const timer = setTimeout(() => setShown(wanted), shown && !AppMotion.isTestMode ? LEAVE_MS : 0);
    return () => clearTimeout(timer);
  }, [shown, wanted]);
  return shown;
}

/** How high the snack has to stand to leave free what the open page marks with `data-keep-clear`. */
function useKeepClear(place: RefObject<HTMLElement | null>, active: boolean): number {
  const [lift, setLift] = useState(0);
  useLayoutEffect(() => {
    const box = place.current;
    if (!box || !active) return;
    const measure = () => {
      const { bottom } = box.getBoundingClientRect();
      const open = [...document.querySelectorAll('[data-keep-clear]')].filter((bar) => !bar.closest('[data-covered]'));
      // The highest marked edge decides. If the box ends at 800 and bars begin at 740 and 700, the
      // lift is 100; without any, it is 0.
      setLift(Math.max(0, ...open.map((bar) => bottom - bar.getBoundingClientRect().top)));
    };
    measure();
    let frame = 0;
    // Many changes before the next frame lead to one measurement, as each cancels the frame
    // requested before it.
    const changes = new MutationObserver(() => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(measure);
    });
    // Giving `attributeFilter` turns on the watching of attributes, so covering or uncovering a
    // page measures anew too.
    changes.observe(document.body, { childList: true, subtree: true, attributeFilter: ['data-covered'] });
    const sizes = new ResizeObserver(measure);
    sizes.observe(box);
    return () => {
      cancelAnimationFrame(frame);
      changes.disconnect();
      sizes.disconnect();
    };
  }, [place, active]);
  return lift;
}

/**
 * One sheet serves every snack: its text is replaced, and the cleanup finds it by identity.
 */
const room = new CSSStyleSheet();

/** Lets pages scroll free of the snack bar, and brings a form's button out from under it. */
function useRoomToScroll(bar: RefObject<HTMLElement | null>, snack: Snack | undefined): void {
  useLayoutEffect(() => {
    if (!bar.current || !snack) return;
    const height = bar.current.offsetHeight;
    const isCovered = (button: Element) => {
      const { top, bottom } = button.getBoundingClientRect();
      // Partly covered is enough. In a window of 800 with a bar of 60, a visible button that ends
      // at 750 counts, as it passes 740; one that ends at 730 does not. Buttons within marked
      // elements are left out, since the snack is lifted above those.
      return top < innerHeight && bottom > innerHeight - height && !button.closest('[data-covered], [data-keep-clear]');
    };
    room.replaceSync(`.rv-snack-room { --rv-snack-room: ${height}px }`);
    document.adoptedStyleSheets.push(room);
    // Where the focus is out of sight, the page is on its way there: to what has to be put right.
    const { top, bottom } = (document.activeElement ?? document.body).getBoundingClientRect();
    const button = [...document.querySelectorAll('[type="submit"]')].find(isCovered);
    if (bottom > 0 && top < innerHeight) reveal(button ?? null, 'nearest');
    return () => {
      document.adoptedStyleSheets = document.adoptedStyleSheets.filter((sheet) => sheet !== room);
    };
  }, [bar, snack]);
}
