import type { KnownVersions } from '~/core/data/KnownVersions';
import { writeOnTop } from '~/core/network/repeatLost';
import type { JsonObject } from '~/core/utils/json';
import { asTold } from '~/domain/changes/asTold';
import { withChanges } from '~/domain/changes/withChanges';

interface Edit<T, Done> {
  /** How the record reads and writes itself. */
  readonly of: { readonly fromJson: (json: JsonObject) => T; readonly toJson: (record: T) => JsonObject };
  readonly known: KnownVersions<T>;
  readonly edited: T;
  /** Gives it as it stands on the server. */
  readonly read: () => Promise<JsonObject>;
  readonly write: (body: JsonObject) => Promise<Done>;
}

/**
 * How every stored record is changed: what the server has of it, with the member's changes on top. A colleague's
 * changes stay, and so does whatever this app can't read.
 */
export const editRecord = <T extends object, Done>({ of, known, edited, read, write }: Edit<T, Done>): Promise<Done> =>
  writeOnTop(read, (told) => {
    const current = of.fromJson(told);
    return write(asTold(of.toJson(withChanges(current, known, edited)), of.toJson(current), told));
  });
