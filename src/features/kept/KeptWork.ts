import { provider } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { inTurn } from '~/core/utils/inTurn';
import { type JsonObject, moment, onlyObject } from '~/core/utils/json';
import { expectedMember } from '~/features/auth/AuthController';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';

/** A piece of work with photos, as it lies on the phone. */
export interface KeptPiece {
  readonly uuid: string;
  readonly record: JsonObject;
  /** Where its photos can be read, by their names. */
  readonly photos: ReadonlyMap<string, string>;
}

/** A member's work of one kind. Any call may fail. */
interface KeptPieces {
  load(): Promise<KeptPiece[]>;
  save(piece: KeptPiece): Promise<void>;
  delete(uuid: string): Promise<void>;
}

interface Due {
  piece: KeptPiece;
  written: Promise<void>;
}

/** Beside the photos, which go by names of their own. */
const RECORD = 'record';
/** The only kind that outlives a sign-out: it says nothing about anybody. */
export const GIFT_KEYS = 'gift-keys';
const MOST_DAYS = 60;

/** Whether nobody has come back for it in all the time since. */
export const isAbandoned = (keptAt: Temporal.Instant): boolean =>
  AppClock.distanceTo(keptAt) > MOST_DAYS * 24 * 60 * 60_000;

export async function namesIn(folder: string): Promise<string[]> {
  const names = await platform.keptFiles.names();
  return names.filter((name) => name.startsWith(folder));
}

export async function removeAll(folder: string): Promise<void> {
  for (const name of await namesIn(folder)) await platform.keptFiles.delete(name);
}

/** The folders of all pieces: of each, the kind, the member and the piece itself. */
async function allFolders(): Promise<string[][]> {
  const folders = (await platform.keptFiles.names()).map((name) => name.split('/').slice(0, -1).join('/'));
  return [...new Set(folders)].map((folder) => folder.split('/')).filter(({ length }) => length === 3);
}

async function readRecord(folder: string): Promise<JsonObject | undefined> {
  const file = await platform.keptFiles.read(folder + RECORD);
  const stored = (await file?.text()) ?? '';
  try {
    return onlyObject(JSON.parse(stored));
  } catch {
    return undefined;
  }
}

async function open(folder: string, uuid: string): Promise<KeptPiece | undefined> {
  const record = await readRecord(folder);
  if (!record) return undefined;
  const photos = new Map<string, string>();
  for (const name of await namesIn(folder)) {
    const photo = name !== folder + RECORD && (await platform.keptFiles.read(name));
    if (photo) photos.set(name.slice(folder.length), await platform.temporaryFiles.write(photo));
  }
  return { uuid, record, photos };
}

async function write(folder: string, { record, photos }: KeptPiece): Promise<void> {
  const there = await namesIn(folder);
  for (const [id, path] of photos) {
    if (!there.includes(folder + id)) await platform.keptFiles.write(folder + id, await readLocalFile(path));
  }
  const text = JSON.stringify({ ...record, keptAt: AppClock.now() });
  await platform.keptFiles.write(folder + RECORD, new Blob([text]));
  const isOver = (name: string) => name !== folder + RECORD && !photos.has(name.slice(folder.length));
  for (const name of there.filter(isOver)) await platform.keptFiles.delete(name);
}

/**
 * Work that the server does not have yet, for when the app is closed meanwhile. It waits for its member, however his
 * session has ended and whoever signs in on the same phone, until he signs out or nobody has come back for it.
 *
 * All happens in the order in which it was asked for, and nothing is written for somebody who has gone.
 */
export class KeptWork {
  readonly #isHere: (member: string) => boolean;
  readonly #inTurn = inTurn();
  /** What will be written next of a piece, by its folder. */
  readonly #due = new Map<string, Due>();

  constructor(isHere: (member: string) => boolean) {
    this.#isHere = isHere;
    this.#inTurn(() => this.#sweep()).catch(() => {});
  }

  of(kind: string, member: string): KeptPieces {
    const folder = `${kind}/${member}/`;
    return {
      load: () =>
        this.#inTurn(async () => {
          const uuids = new Set((await namesIn(folder)).map((name) => name.split('/').at(-2)!));
          const pieces = await Promise.all([...uuids].map((uuid) => open(`${folder}${uuid}/`, uuid)));
          return pieces.filter((piece) => piece !== undefined);
        }),
      save: (piece) => this.#save(`${folder}${piece.uuid}/`, piece, () => this.#isHere(member)),
      delete: (uuid) => {
        this.#due.delete(`${folder}${uuid}/`);
        return this.#inTurn(() => removeAll(`${folder}${uuid}/`));
      },
    };
  }

  /** A photo that was just taken waits for no earlier state of its piece to be written. */
  #save(folder: string, piece: KeptPiece, isWanted: () => boolean): Promise<void> {
    const due = this.#due.get(folder);
    if (due) {
      due.piece = piece;
      return due.written;
    }
    const next: Due = { piece, written: Promise.resolve() };
    this.#due.set(folder, next);
    next.written = this.#inTurn(async () => {
      if (this.#due.get(folder) === next) this.#due.delete(folder);
      if (isWanted()) await write(folder, next.piece);
    });
    return next.written;
  }

  /** The member has signed out, and was asked first. */
  forget(leaving: string): Promise<void> {
    return this.#inTurn(async () => {
      for (const [kind, member, uuid] of await allFolders()) {
        if (member === leaving && kind !== GIFT_KEYS) await removeAll(`${kind}/${member}/${uuid}/`);
      }
    });
  }

  /** Whoever is here loses nothing for its age: the clock may have been wrong. */
  async #sweep(): Promise<void> {
    const expected = await expectedMember();
    for (const path of await allFolders()) {
      const [, member = ''] = path;
      if (member === expected || this.#isHere(member)) continue;
      const folder = `${path.join('/')}/`;
      const keptAt = moment((await readRecord(folder))?.keptAt);
      if (!(keptAt instanceof Temporal.Instant) || isAbandoned(keptAt)) await removeAll(folder);
    }
  }
}

/** All kinds of it, whether or not their code has come yet. */
export const keptWorkProvider = provider(
  (ref) => {
    const kept = new KeptWork((member) => member === ref.read(memberProvider));
    const auth = ref.read(authControllerProvider.controller);
    ref.onDispose(auth.onFarewell((member) => void kept.forget(member).catch(() => {})));
    return kept;
  },
  { name: 'keptWork' },
);
