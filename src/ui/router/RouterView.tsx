import { type FocusEventHandler, type MouseEventHandler, type RefObject, useEffect, useRef, useState } from 'react';
import { type Sleep, SleepContext, StateController, useController } from '~/core/container';
import { StackItemContext } from '~/core/router/AppContext';
import type { AppRouter, Layer, Page } from '~/core/router/AppRouter';
import { stopSecondTaps, useHastyTaps } from '~/core/router/useHastyTaps';
import { useIsSending } from '~/core/router/useLayer';
import { useLeaving } from '~/core/router/useLeaving';
import { focusInto } from '~/core/router/usePageFocus';
import { AppClock } from '~/core/utils/AppClock';
import { afterFrame } from '~/core/utils/afterFrame';
import { AtOnce } from '../OneByOne';
import { InPieces } from './InPieces';
import classes from './RouterView.module.css';

const keyOf = (item: Page | Layer) => (item.kind === 'page' && item.shell ? `shell-${item.shell.name}` : item.id);

/**
 * Draws the whole stack: what is covered, or was left with unsaved work, stays mounted, out of reach and out of sight.
 */
export function RouterView({ router }: { router: AppRouter }) {
  const stack = useController(router.stack);
  const left = useController(router.left).filter(({ id }) => !stack.some((item) => item.id === id));
  const isLeft = (item: Page | Layer) => left.some(({ id }) => id === item.id);
  const leaving = useLeaving(stack, keyOf).filter((item) => !isLeft(item));
  const top = stack.at(-1);
  useEffect(stopSecondTaps, []);
  // It takes the place of what `index.html` has drawn.
  const [first] = useState(top);
  const topPage = stack.findLastIndex((item) => item.kind === 'page');
  const stopHasty = useHastyTaps(stack.slice(topPage).map(keyOf));
  const nextPage = stack.findLastIndex((item, i) => item.kind === 'page' && i < topPage);
  const sleepOf = (i: number): Sleep => {
    if (i < nextPage || i >= stack.length) return 'asleep';
    // The one that comes to the top next is kept up to date, but never in the way of the one that is seen.
    return i < topPage ? 'dozing' : 'awake';
  };
  return [...stack, ...left, ...leaving].map((item, i) => (
    <StackItem
      key={keyOf(item)}
      item={item}
      isFirst={item.id === first?.id}
      covered={i < topPage || isLeft(item)}
      sleep={sleepOf(i)}
      active={item === top}
      leaving={i >= stack.length}
      onClick={stopHasty}
    />
  ));
}

interface StackItemProps {
  item: Page | Layer;
  isFirst: boolean;
  covered: boolean;
  sleep: Sleep;
  active: boolean;
  leaving: boolean;
  /** Comes before whatever was clicked. */
  onClick: MouseEventHandler;
}

function StackItem({ item, isFirst, covered, sleep, active, leaving, onClick }: StackItemProps) {
  const view = useRef<HTMLDivElement>(null);
  const usable = !useIsSending(item) && active;
  const onFocus = useFocusReturn(view, usable);
  const [sleeping] = useState(() => new StateController(sleep));
  useEffect(() => {
    sleeping.state = sleep;
  }, [sleeping, sleep]);
  const [returned, setReturned] = useState(isFirst);
  if (covered && !returned) setReturned(true);
  // A page that was only laid below the one that somebody came for loads nothing until they go back to it.
  const [isDrawn, setDrawn] = useState(!covered || item.kind === 'layer');
  if (!covered && !isDrawn) setDrawn(true);
  const entering = item.kind === 'page' && !returned;
  const noteUse = () => {
    item.entries.usedAt = AppClock.now();
  };
  const look = [
    classes.item,
    entering && classes.entering,
    covered && classes.covered,
    sleep === 'dozing' && classes.next,
    leaving && classes.leaving,
  ];
  return (
    <div
      ref={view}
      className={look.filter(Boolean).join(' ')}
      inert={!usable && !covered && !leaving}
      data-covered={!usable || undefined}
      onFocusCapture={onFocus}
      onInputCapture={noteUse}
      onClickCapture={(event) => {
        noteUse();
        onClick(event);
      }}
      data-page-on-top={(item.kind === 'page' && !covered && !leaving) || undefined}
    >
      <StackItemContext value={item}>
        <SleepContext value={sleeping}>
          <AtOnce value={item.kind === 'layer'}>{isDrawn && <Content item={item} isFirst={isFirst} />}</AtOnce>
        </SleepContext>
      </StackItemContext>
    </div>
  );
}

function Content({ item, isFirst }: Pick<StackItemProps, 'item' | 'isFirst'>) {
  const begun = useController(item.entries.begun);
  const content = (
    <InPieces key={`${item.id} ${begun}`} atOnce={isFirst || begun > 0 || item.kind === 'layer'}>
      {item.content}
    </InPieces>
  );
  if (item.kind === 'layer' || !item.shell) return content;
  const Frame = item.shell.frame;
  return (
    <InPieces atOnce={isFirst}>
      <Frame path={item.state.path}>{content}</Frame>
    </InPieces>
  );
}

/** Moves the focus into what has come to the top, and back to where it was. Never into a text: keyboards pop up. */
function useFocusReturn(view: RefObject<HTMLElement | null>, active: boolean): FocusEventHandler<HTMLElement> {
  const last = useRef<HTMLElement | null>(null);
  useEffect(() => {
    if (!active) return;
    afterFrame(() => {
      const former = last.current;
      focusInto(view.current, former?.isConnected && !former.matches('input, textarea') && former);
    });
  }, [view, active]);
  return ({ target }) => {
    last.current = target;
  };
}
