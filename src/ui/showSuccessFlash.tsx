/*
 * Lays a tick and a message over the screen, optionally with an amount that counts up or down, and
 * resolves when that layer has closed. The amount exists twice: its final value stands unseen in
 * the alert for screen readers, while the visible line changes from frame to frame. The layer
 * closes itself by a timer, which runs independently of the counting and has to outlast it.
 */
import check from 'icon:check';
import { type ReactNode, useEffect, useState } from 'react';
import type { AppContext } from '~/core/router/AppContext';
import { useLayer } from '~/core/router/useLayer';
import { AppMotion } from '~/core/theme/AppMotion';
import { useLatest } from '~/core/utils/useLatest';
import { Icon } from '~/ui/Icon';
import classes from './showSuccessFlash.module.css';

interface FlashOptions {
  /** With both, a line counts from the one to the other. */
  countFrom?: number;
  countTo?: number;
  formatter?: (value: number) => string;
}

/** A tick over the whole screen for about a second. */
export async function showSuccessFlash(
  { router }: Pick<AppContext, 'router'>,
  message: string,
  { countFrom, countTo, formatter = (value) => String(Math.round(value)) }: FlashOptions = {},
): Promise<void> {
  if (AppMotion.isTestMode) return;
  const animate = !AppMotion.reduceMotion();
  // Compared with undefined because 0 is a real amount: counting from 250 to 0 must still show the
  // line.
  const counts = countFrom !== undefined && countTo !== undefined;
  await router.show(
    <Flash message={message} left={counts && `Kalan ${formatter(countTo)}`} holdMs={animate ? 1_100 : 700}>
      {counts && <Countdown from={countFrom} to={countTo} formatter={formatter} animate={animate} />}
    </Flash>,
  );
}

interface FlashProps {
  message: string;
  /** What the counting ends with. */
  left: string | false;
  holdMs: number;
  /** The line that counts. */
  children: ReactNode;
}

function Flash({ message, left, holdMs, children }: FlashProps) {
  const { close } = useLayer();
  // Reached through `useLatest`, so the effect depends on `holdMs` alone and a redraw does not
  // start the time anew.
  const end = useLatest(() => close());
  useEffect(() => {
    const timer = setTimeout(end, holdMs);
    return () => clearTimeout(timer);
  }, [holdMs]);
  return (
    <div className={classes.barrier}>
      <div className={classes.card}>
        <span className={classes.tick}>
          <Icon path={check} size={44} />
        </span>
        <strong className={classes.message} role="alert">
          {message} {left && <span className="rv-unseen">{left}</span>}
        </strong>
        {children}
      </div>
    </div>
  );
}

interface CountdownProps {
  from: number;
  to: number;
  formatter: (value: number) => string;
  animate: boolean;
}

function Countdown({ from, to, formatter, animate }: CountdownProps) {
  // Without animation the line shows its final value from the first draw, and the effect has
  // nothing to do.
  const [value, setValue] = useState(animate ? from : to);
  useEffect(() => {
    if (!animate) return;
    // An animation of nothing: the browser does the easing.
    const easing = AppMotion.easing.standardDecelerate;
    // The forward fill keeps the progress at 1 after the 650 ms; without it the progress would
    // become null, and the last step would jump back to `from`.
    const effect = new KeyframeEffect(null, null, { duration: 650, easing, fill: 'forwards' });
    const run = new Animation(effect);
    run.play();
    let frame = 0;
    const step = () => {
      const progress = effect.getComputedTiming().progress ?? 0;
      // From 900 to 250, an eased progress of 0.5 gives 900 + (250 - 900) * 0.5 = 575.
      setValue(from + (to - from) * progress);
      // Asked only after the value is set, so the finished animation still gets its last draw, at
      // `to`.
      if (run.playState !== 'finished') frame = requestAnimationFrame(step);
    };
    step();
    return () => cancelAnimationFrame(frame);
  }, [from, to, animate]);
  return (
    <span className={value <= 0.5 ? `${classes.count} ${classes.settled}` : classes.count} aria-hidden>
      Kalan {formatter(value)}
    </span>
  );
}
