import type { World } from '../../../backend/world';

/** Does it as somebody of the demo workshop would, or its customer Zeynep. */
export type Write = (world: World) => Promise<unknown>;

/** What kind of act a write is, as `acts` and `takes` have them. */
export type Kind = 'sets' | 'asks' | 'creates' | 'edits' | 'removes' | 'takes';

/** Writes by their kind, then by the repository's name and their own. */
export type Writes = Readonly<Partial<Record<Kind, Readonly<Record<string, Write>>>>>;
