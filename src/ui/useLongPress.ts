import { type MouseEvent, type PointerEvent, type TouchEvent, useRef } from 'react';

const HELD_MS = 500;
/** How far a finger may stray meanwhile. */
const SLOP = 8;

/**
 * For a box that does something more when a finger stays on it. A right click and the keyboard's menu key do the same.
 * Browsers count none of it as a tap before it is `lifted`.
 */
export function useLongPress(onHeld: (lifted: Promise<void>) => void) {
  const press = useRef({ x: 0, y: 0, held: false, timer: 0, lifted: Promise.resolve(), lift() {} });
  const end = () => clearTimeout(press.current.timer);
  return {
    onPointerDown({ clientX: x, clientY: y, pointerType }: PointerEvent) {
      end();
      const { promise: lifted, resolve: lift } = Promise.withResolvers<void>();
      press.current = { x, y, held: false, timer: 0, lifted, lift };
      if (pointerType === 'mouse') return;
      press.current.timer = window.setTimeout(() => {
        press.current.held = true;
        onHeld(lifted);
      }, HELD_MS);
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x, y } = press.current;
      if (Math.hypot(clientX - x, clientY - y) > SLOP) end();
    },
    onPointerUp() {
      end();
      press.current.lift();
    },
    onPointerCancel: end,
    // Else the finger would tap what has opened below it.
    onTouchEnd(event: TouchEvent) {
      if (press.current.held) event.preventDefault();
      press.current.held = false;
    },
    // Phones send it for a long press too, sooner or later than that.
    onContextMenu(event: MouseEvent) {
      event.preventDefault();
      end();
      if (!press.current.held) onHeld(press.current.lifted);
    },
  };
}
