/*
 * Lists the vehicles for the waiting room with shortened plate, stage and expected time, and marks
 * missing details with a dash. The rows come ready from the payload and are shown in its order;
 * only the wording of the time is worked out here, through lobbyEta. Vehicles beyond the rows
 * appear as a mere number below the list.
 */
import type { ReactNode } from 'react';
import { AppInsets } from '~/core/theme/AppInsets';
import type { BoardPayload } from '~/domain/entities/BoardPayload';
import { lobbyEta } from '../boardTimes';
import classes from './LobbyView.module.css';

interface LobbyViewProps {
  payload: BoardPayload;
  /**
   * Decides whether an eta reads as today, tomorrow or a date, so the words can change without a
   * new payload.
   */
  now: Temporal.Instant;
  notices: ReactNode;
  /**
   * Only the wall gets the workshop's name as a heading, and only if the payload has one.
   */
  isOnWall: boolean;
}

/** For customers who wait: how far their vehicle is, without a word that the others need not know. */
export function LobbyView({ payload: { businessName, rows, overflow }, now, notices, isOnWall }: LobbyViewProps) {
  // The notice about privacy stands outside the conditions, so it is there even when the list is
  // empty.
  return (
    <div className="rv-snack-room" style={{ padding: AppInsets.page() }} data-key="board-lobby">
      {notices}
      {isOnWall && businessName && <h2 className={classes.name}>{businessName}</h2>}
      {rows.length === 0 && <p className={classes.none}>Şu an serviste araç yok.</p>}
      <ul>
        {rows.map(({ plateMasked = '—', vehicle = '—', statusLabel, eta }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two shortened plates may be the same
          <li key={i} className={classes.row}>
            <div>
              <p className={classes.plate}>{plateMasked}</p>
              <p className={classes.vehicle}>{vehicle}</p>
            </div>
            <p className={classes.status}>{statusLabel}</p>
            <p className={classes.eta}>{eta ? lobbyEta(eta, now) : '—'}</p>
          </li>
        ))}
      </ul>
      {overflow > 0 && <p className={classes.overflow}>{overflow} araç daha ekrana sığmadı.</p>}
      <p className={classes.privacy} data-key="board-lobby-privacy">
        Plakalar gizlilik için kısaltılmıştır. Aracınızın bu ekranda görünmesini istemiyorsanız ustaya söyleyin.
      </p>
    </div>
  );
}
