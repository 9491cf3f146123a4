/*
 * Shows the board of the current workshop, either on a page with a choice of mode or alone on a
 * dark wall. The mode picks the provider, and the reloads follow whichever is picked. Page and
 * wall are two renderings of one component, so the mode and the reload timer outlast the switch
 * between them. The wall is left through its button, by going back, or when the platform ends full
 * screen; all three reset the same flag.
 */
import build from 'icon:build';
import fullscreen from 'icon:fullscreen';
import fullscreenExit from 'icon:fullscreen_exit';
import spaceDashboard from 'icon:space_dashboard';
import weekend from 'icon:weekend';
import { useEffect, useState } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { useBackGuard } from '~/core/router/useBackGuard';
import { useIsCovered } from '~/core/router/useIsCovered';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { BoardMode } from '~/domain/enums/BoardMode';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { IconButton } from '~/ui/IconButton';
import { PageTitle } from '~/ui/PageTitle';
import { Scaffold } from '~/ui/Scaffold';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { Text } from '~/ui/Text';
import { boardProvider } from '../boardProvider';
import { Board } from './Board';
import classes from './BoardScreen.module.css';

const TITLE = 'Atölye panosu';
/**
 * Shorter than the two minutes after which Board calls a reading old, so a single failed reload
 * does not bring up the notice.
 */
const RELOAD_MS = 30_000;

const MODES: readonly { value: BoardMode; icon: string }[] = [
  { value: 'workshop', icon: build },
  { value: 'lobby', icon: weekend },
];

/** The vehicles in the workshop, in somebody's hand or on the wall. */
export function BoardScreen() {
  // Gives the id only if the workshop has a board; any other outcome is falsy and leads to the
  // empty state.
  const businessId = useWatch(currentBusinessProvider, (business) => business?.workshopBoard && business.id);
  // The key discards the state when the workshop changes: the next one starts in workshop mode and
  // off the wall.
  if (businessId) return <WorkshopBoard key={businessId} businessId={businessId} />;
  return (
    <Scaffold title={TITLE}>
      <EmptyState icon={spaceDashboard} title="Atölye panosu şu an kullanılamıyor." dataKey="board-message" />
    </Scaffold>
  );
}

function WorkshopBoard({ businessId }: { businessId: string }) {
  const [mode, setMode] = useState<BoardMode>('workshop');
  // Each pair of workshop and mode has its own reading, so a mode chosen for the first time begins
  // without a value.
  const source = boardProvider({ businessId, mode });
  // Stays true when a later reload fails, so a board once read can still be put on the wall.
  const isThere = useWatch(source, ({ hasValue }) => hasValue);
  const [isOnWall, setOnWall] = useState(false);
  useReloads(source);
  // What enter returns serves as the effect's cleanup, so full screen ends both when the flag is
  // reset and when the page goes away. The callback covers the other direction, when the platform
  // ends it first.
  useEffect(() => (isOnWall ? platform.fullScreen.enter(() => setOnWall(false)) : undefined), [isOnWall]);
  // Going back is free while off the wall. On the wall it only resets the flag, and the page
  // stays.
  useBackGuard(!isOnWall, () => setOnWall(false));

  if (isOnWall) {
    return (
      <div className={classes.wall} data-theme="dark">
        <Scaffold>
          <PageTitle className="rv-unseen">{TITLE}</PageTitle>
          <Board source={source} isOnWall />
        </Scaffold>
        <div className={classes.exit}>
          <IconButton
            icon={fullscreenExit}
            tooltip="Tam ekrandan çık"
            onPressed={() => setOnWall(false)}
            color="#ffffffb3"
            dataKey="board-exit-fullscreen"
          />
        </div>
      </div>
    );
  }
  return (
    <Scaffold
      title={TITLE}
      actions={
        <IconButton
          icon={fullscreen}
          tooltip="Tam ekran"
          enabled={isThere}
          onPressed={() => setOnWall(true)}
          dataKey="board-fullscreen"
        />
      }
    >
      <div className={classes.page}>
        <div className={classes.choice}>
          <SegmentedButton
            label="Kimin için"
            segments={MODES.map(({ value, icon }) => ({ value, icon, label: BoardMode[value].label }))}
            value={mode}
            onChanged={setMode}
            dataKey="board-mode"
          />
          {mode === 'workshop' && (
            <Text size={13} weight={700} color={accentText(SignalColor.red)} dataKey="board-workshop-warning">
              Atölye modu tam plakayı gösterir; müşterilerin göreceği yere koymayın.
            </Text>
          )}
        </div>
        <Board source={source} />
      </div>
    </Scaffold>
  );
}

/** As long as somebody can see it. */
function useReloads(source: FutureProvider<unknown>): void {
  const container = useContainer();
  const isCovered = useIsCovered();
  useEffect(() => {
    // Anything but a plain false, including a state not yet known, starts no timer. Once the page
    // is uncovered, the effect runs again and reads at once.
    if (isCovered !== false) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    // A request that is asked again before it has failed is never known to fail.
    const reload = () => {
      // A reload that falls due while a request is under way is skipped, not queued; the next
      // chance is 30 seconds later.
      if (!container.read(source).loading) container.invalidate(source);
    };
    const end = () => clearInterval(timer);
    // Clears a running timer first, so that being resumed without having been hidden cannot leave
    // two intervals behind. Reading before the timer is set spares whoever returns the wait of 30
    // seconds.
    const begin = () => {
      end();
      reload();
      timer = setInterval(reload, RELOAD_MS);
    };
    begin();
    const ends = [platform.lifecycle.onHidden(end), platform.lifecycle.onResumed(begin), end];
    // Removes both listeners before it stops the timer, so that a late resume cannot start it
    // again.
    return () => {
      for (const end of ends) end();
    };
  }, [container, source, isCovered]);
}
