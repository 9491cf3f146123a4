import { type CSSProperties, type ReactNode, useRef } from 'react';
import { accentText } from '~/core/theme/accentText';
import type { AccentColor } from '~/core/theme/SignalColor';
import { Icon } from './Icon';
import classes from './SwipeRow.module.css';
import { useSwipe } from './useSwipe';

interface SwipeAction {
  readonly icon: string;
  readonly label: string;
  readonly color: AccentColor;
  /** The card stays away until its promise, if it returns one, has settled. */
  readonly run: () => unknown;
}

interface SwipeRowProps {
  /** Done by a swipe to the left. */
  left?: SwipeAction;
  /** Done by a swipe to the right. */
  right?: SwipeAction;
  /** A card. */
  children: ReactNode;
  dataKey?: string;
}

/** A card that moves aside under a finger, shows what that does, and comes back. Offer the same in another way too. */
export function SwipeRow({ left, right, children, dataKey }: SwipeRowProps) {
  const card = useRef<HTMLDivElement>(null);
  const { side, handlers } = useSwipe(card, { left: left?.run, right: right?.run });
  const action = side && { left, right }[side];
  return (
    <div className={classes.row}>
      {action && (
        <div className={classes.below} data-side={side} style={{ '--color': action.color } as CSSProperties}>
          <Icon path={action.icon} color={action.color} />
          <span style={{ color: accentText(action.color) }}>{action.label}</span>
        </div>
      )}
      <div ref={card} className={classes.card} data-key={dataKey} {...handlers}>
        {children}
      </div>
    </div>
  );
}
