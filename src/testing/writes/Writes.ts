import type { KnownVersions } from '~/core/data/KnownVersions';
import type { World } from '../../../backend/world';

/** Does it as somebody of the demo workshop would, or its customer Zeynep. */
export type Write = (world: World) => Promise<unknown>;

export type Changes = Readonly<Record<string, unknown>>;

/** A record that several members may have open at the same time. */
export interface EditedRecord {
  /** As its form shows it. */
  readonly read: (world: World) => Promise<object>;
  /** Somebody opens the form. What it gives saves the form with these changes, as often as it takes. */
  readonly open: (world: World) => Promise<(changes: Changes) => Promise<unknown>>;
  /** What a member enters, what a colleague enters in the same place, and what in another. */
  readonly entered: readonly [mine: Changes, his: Changes, elsewhere: Changes];
  /** What the member then reads of the colleague's. */
  readonly told: string;
}

interface Editing<T extends object> {
  readonly read: (world: World) => Promise<T>;
  readonly save: (edited: T, known: KnownVersions<T>) => Promise<unknown>;
  readonly entered: readonly [mine: Partial<T>, his: Partial<T>, elsewhere: Partial<T>];
  readonly told: string;
}

/** For a form that keeps what it knows of its record. */
export const edited = <T extends object>({ read, save, entered, told }: Editing<T>): EditedRecord => ({
  read,
  told,
  entered: entered as EditedRecord['entered'],
  async open(world) {
    const opened = await read(world);
    const known: KnownVersions<T> = [opened];
    return (changes) => save({ ...opened, ...changes }, known);
  },
});

/**
 * What kind of act a write is, as `acts` and `takes` have them. `once` is sent once by a feature that looks first how
 * things stand, but is no record with fields: a step, a message.
 */
export type Kind = 'sets' | 'asks' | 'creates' | 'edits' | 'removes' | 'takes' | 'once';

/** Writes by their kind, then by the repository's name and their own. */
export type Writes = {
  readonly [kind in Exclude<Kind, 'edits'>]?: Readonly<Record<string, Write>>;
} & { readonly edits?: Readonly<Record<string, EditedRecord>> };
