import { type Provider, provider } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { inTurn } from '~/core/utils/inTurn';
import { type JsonObject, moment, onlyObject } from '~/core/utils/json';
import type { User } from '~/domain/entities/User';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';

/** Beside the photos, which go by names of their own. */
const RECORD = 'record';
const KEPT_HOURS = 7 * 24;

/** A piece of work with photos, as it lies on the phone. */
export interface KeptPiece {
  readonly uuid: string;
  readonly record: JsonObject;
  /** Where its photos can be read, by their names. */
  readonly photos: ReadonlyMap<string, string>;
}

export async function namesIn(folder: string): Promise<string[]> {
  const names = await platform.keptFiles.names();
  return names.filter((name) => name.startsWith(folder));
}

export async function removeAll(folder: string): Promise<void> {
  for (const name of await namesIn(folder)) await platform.keptFiles.delete(name);
}

function recordIn(stored: string): JsonObject | undefined {
  try {
    return onlyObject(JSON.parse(stored));
  } catch {
    return undefined;
  }
}

/** None when it is too old, or says nothing. */
async function readRecord(folder: string): Promise<JsonObject | undefined> {
  const file = await platform.keptFiles.read(folder + RECORD);
  const record = recordIn((await file?.text()) ?? '');
  const keptAt = moment(record?.keptAt);
  const isRecent = keptAt instanceof Temporal.Instant && keptAt.until(AppClock.now()).total('hours') < KEPT_HOURS;
  return isRecent ? record : undefined;
}

/**
 * Work with photos that the server does not have yet, for when the app is closed meanwhile. All happens in the order in
 * which it was asked for, and nothing is written of a session that is over.
 */
export class KeptWork {
  readonly #root: string;
  readonly #session: () => AuthState;
  /** Who is signing out, from the moment on in which the phone forgets their work. */
  #leaving: User | undefined;
  readonly #inTurn = inTurn();

  constructor(root: string, session: () => AuthState) {
    this.#root = root;
    this.#session = session;
    this.#inTurn(() => this.#sweepExpired()).catch(() => {});
  }

  load(member: string): Promise<KeptPiece[]> {
    return this.#inTurn(async () => {
      const uuids = new Set((await namesIn(this.#folderOf(member))).map((name) => name.split('/').at(-2)!));
      const kept = await Promise.all([...uuids].map((uuid) => this.#open(member, uuid)));
      return kept.filter((piece) => piece !== undefined);
    });
  }

  save(member: string, { uuid, record, photos }: KeptPiece): Promise<void> {
    return this.#inTurn(async () => {
      const session = this.#session();
      if (session.user === this.#leaving || AuthState.memberOf(session) !== member) return;
      const folder = this.#folderOf(member, uuid);
      const there = await namesIn(folder);
      for (const [id, path] of photos) {
        if (!there.includes(folder + id)) await platform.keptFiles.write(folder + id, await readLocalFile(path));
      }
      const text = JSON.stringify({ ...record, keptAt: AppClock.now() });
      await platform.keptFiles.write(folder + RECORD, new Blob([text]));
      const isOver = (name: string) => name !== folder + RECORD && !photos.has(name.slice(folder.length));
      for (const name of there.filter(isOver)) await platform.keptFiles.delete(name);
    });
  }

  delete(member: string, uuid: string): Promise<void> {
    return this.#inTurn(() => removeAll(this.#folderOf(member, uuid)));
  }

  /** Removes what anybody has left on this phone. */
  clearAll(leaving: User | undefined): Promise<void> {
    this.#leaving = leaving;
    return this.#inTurn(() => removeAll(this.#root));
  }

  /** Whoever it belongs to: they may never come back. */
  async #sweepExpired(): Promise<void> {
    const folders = new Set((await namesIn(this.#root)).map((name) => name.slice(0, name.lastIndexOf('/') + 1)));
    for (const folder of folders) if (!(await readRecord(folder))) await removeAll(folder);
  }

  #folderOf(member: string, uuid = ''): string {
    return `${this.#root}${member}/${uuid && `${uuid}/`}`;
  }

  async #open(member: string, uuid: string): Promise<KeptPiece | undefined> {
    const folder = this.#folderOf(member, uuid);
    const record = await readRecord(folder);
    if (!record) {
      await removeAll(folder);
      return undefined;
    }
    const photos = new Map<string, string>();
    for (const name of await namesIn(folder)) {
      const photo = name !== folder + RECORD && (await platform.keptFiles.read(name));
      if (photo) photos.set(name.slice(folder.length), await platform.temporaryFiles.write(photo));
    }
    return { uuid, record, photos };
  }
}

/** Keeps them in a folder of their own, and nothing of a member who signs out. */
export const keptIn = (folder: string): Provider<KeptWork> =>
  provider(
    (ref) => {
      const auth = ref.read(authControllerProvider.controller);
      const kept = new KeptWork(`${folder}/`, () => auth.state);
      ref.onDispose(auth.onLeaving((leaving) => kept.clearAll(leaving).catch(() => {})));
      return kept;
    },
    { name: folder },
  );
