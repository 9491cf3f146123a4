import { envelope, type JsonObject, moment, onlyFilledText, onlyInteger, onlyObject, records } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import type { BoardMode } from '~/domain/enums/BoardMode';
import { BoardCard } from './BoardCard';
import { BoardClosure } from './BoardClosure';

/** The vehicles at one stage. */
export interface BoardColumn {
  readonly label: string;
  readonly cards: readonly BoardCard[];
}

/** A vehicle as waiting customers see it. */
export interface LobbyRow {
  readonly plateMasked?: string;
  readonly vehicle?: string;
  readonly statusLabel: string;
  readonly eta?: Moment;
}

/** The vehicles in the workshop, for those who look at one of its boards. */
export interface BoardPayload {
  readonly mode: BoardMode;
  readonly businessName: string;
  readonly closedPeriod?: BoardClosure;
  /** For the staff. */
  readonly columns: readonly BoardColumn[];
  /** For customers. */
  readonly rows: readonly LobbyRow[];
  /** How many vehicles found no room on the board. */
  readonly overflow: number;
}

const column = (json: JsonObject): BoardColumn => ({
  label: onlyFilledText(json.label) ?? '',
  cards: records(json.cards, BoardCard.fromJson),
});

const lobbyRow = (json: JsonObject): LobbyRow => ({
  plateMasked: onlyFilledText(json.plate_masked),
  vehicle: onlyFilledText(json.vehicle),
  statusLabel: onlyFilledText(json.status_label) ?? '',
  eta: moment(json.eta),
});

/** None when the reply is no board. */
export function parseBoardPayload(body: unknown): BoardPayload | undefined {
  const json = envelope(body);
  const { mode } = json;
  if (mode !== 'workshop' && mode !== 'lobby') return undefined;
  const closure = onlyObject(json.closure);
  return {
    mode,
    businessName: onlyFilledText(json.business_name) ?? '',
    closedPeriod: closure && BoardClosure.fromJson(closure),
    columns: mode === 'workshop' ? records(json.columns, column) : [],
    rows: mode === 'lobby' ? records(json.rows, lobbyRow) : [],
    overflow: Math.max(0, onlyInteger(json.overflow) ?? 0),
  };
}
