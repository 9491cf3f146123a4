import type { KnownVersions } from '~/core/data/KnownVersions';
import { writeInto } from '~/core/data/writeOnTop';
import type { JsonObject } from '~/core/utils/json';
import { asTold } from '~/domain/changes/asTold';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { differences, withChanges } from '~/domain/changes/withChanges';

interface Edit<T, Named extends keyof T> {
  /** How the record reads and writes itself. */
  readonly of: {
    readonly fieldNames: FieldNames<T, Named>;
    readonly fromJson: (json: JsonObject) => T;
    readonly toJson: (record: Pick<T, Named>) => JsonObject;
  };
  readonly known: KnownVersions<T>;
  readonly edited: T;
  /** Gives it as it stands on the server. */
  readonly read: () => Promise<JsonObject>;
  readonly write: (body: JsonObject) => Promise<unknown>;
}

/**
 * How every stored record is changed: what the server has of it, with the member's changes on top. A colleague's
 * changes stay, and so does whatever this app can't read. Gives the server's reply, or what one would have said where
 * the record has all of it already.
 */
export const editRecord = <T extends object, Named extends keyof T>({
  of,
  known,
  edited,
  read,
  write,
}: Edit<T, Named>): Promise<unknown> =>
  writeInto<JsonObject, unknown>([of.fieldNames, 'id' in edited && edited.id], read, (told, wasSent) => {
    const current = of.fromJson(told);
    const before = of.toJson(current);
    const wanted = of.toJson(withChanges(of.fieldNames, current, known, edited));
    if (wasSent && differences(before, wanted).length === 0) return { data: told };
    return () => write(asTold(wanted, before, told));
  });
