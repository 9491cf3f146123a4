/*
 * Shows one reading of the board, or what there is to say when there is none. A value wins over an
 * error: once a board has been read, a failed attempt to renew it leaves the vehicles in place and
 * at most adds a notice. The mode in the payload, not the one asked for, picks the view for
 * customers or staff. Reading anew is started here only by pulling down or by the retry button;
 * the regular reloads belong to whoever mounts this.
 */
import spaceDashboard from 'icon:space_dashboard';
import { useDeferredValue } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { AppClock } from '~/core/utils/AppClock';
import { BoardClosure } from '~/domain/entities/BoardClosure';
import { BoardUnavailableException } from '~/domain/entities/BoardUnavailableException';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { CentredProgress } from '~/ui/CentredProgress';
import type { ReadBoard } from '../boardProvider';
import classes from './Board.module.css';
import { LobbyView } from './LobbyView';
import { WorkshopView } from './WorkshopView';

/** How old a board may be before people are told. */
const FRESH_MS = 120_000;

interface BoardProps {
  source: FutureProvider<ReadBoard>;
  /** Read from afar. */
  isOnWall?: boolean;
}

/** The board itself, which fills the room that it gets. */
export function Board({ source, isOnWall = false }: BoardProps) {
  // Value and error are deferred as one object, so they come from the same state of the provider.
  // React may keep the former board on screen while it prepares the next one.
  const { value: board, error } = useDeferredValue(useWatch(source));
  return (
    <div className={isOnWall ? `${classes.board} ${classes.large}` : classes.board}>
      {board ? (
        <Vehicles source={source} board={board} error={error} isOnWall={isOnWall} />
      ) : (
        <NoBoard source={source} error={error} />
      )}
    </div>
  );
}

/**
 * Reached only without a value. Neither value nor error means that the first reading is still
 * under way.
 */
function NoBoard({ source, error }: { source: BoardProps['source']; error: unknown }) {
  const container = useContainer();
  if (error === undefined) return <CentredProgress />;
  // It comes by itself as soon as there is one.
  if (error instanceof BoardUnavailableException) {
    return <EmptyState icon={spaceDashboard} title={error.message} dataKey="board-message" />;
  }
  // Invalidating makes the provider read again; there is no older board to fall back on.
  return <ErrorRetry error={error} onRetry={() => container.invalidate(source)} />;
}

interface VehiclesProps extends Required<BoardProps> {
  board: ReadBoard;
  /** Of the latest attempt to read it anew. */
  error: unknown;
}

/**
 * The clock is read once and handed down, so that notices, durations and delivery times agree on
 * what "now" is.
 */
function Vehicles({ source, board, error, isOnWall }: VehiclesProps) {
  const container = useContainer();
  const { payload } = board;
  const now = useNow();
  const notices = (
    <div className={classes.notices}>
      {noticesOf(board, error, now).map((notice) => (
        <p key={notice} className={classes.notice}>
          {notice}
        </p>
      ))}
    </div>
  );
  return (
    <div className={classes.view}>
      <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
        {payload.mode === 'lobby' ? (
          <LobbyView payload={payload} now={now} notices={notices} isOnWall={isOnWall} />
        ) : (
          <WorkshopView payload={payload} now={now} notices={notices} />
        )}
      </PlateRefreshIndicator>
    </div>
  );
}

/**
 * Gives no, one or two texts. They also serve as React keys, so two notices must not read the
 * same.
 */
function noticesOf({ payload, readAt }: ReadBoard, error: unknown, now: Temporal.Instant): string[] {
  const { closedPeriod } = payload;
  const notices: string[] = [];
  // Both conditions are needed: an error on a recent board stays unmentioned, and so does age
  // without an error. At exactly 120 seconds the board still counts as fresh; at 150 it does not.
  if (error !== undefined && AppClock.distanceTo(readAt, now) > FRESH_MS) {
    notices.push('Bağlantı sorunlu; pano son alınan bilgiyi gösteriyor.');
  }
  // Compared with the current time at each render, so the notice can appear or go when the day
  // changes without a new reading.
  if (closedPeriod && BoardClosure.closedOn(closedPeriod, now)) {
    notices.push(closedPeriod.label ? `Bugün kapalı (${closedPeriod.label})` : 'Bugün kapalı');
  }
  return notices;
}
