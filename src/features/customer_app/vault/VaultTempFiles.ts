import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { randomText } from '~/core/utils/randomText';
import { platform } from '~/platform';

const FOLDER = 'kasa_gecici';
/** How picture pickers name the folders that they leave their copies in. */
const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/;

type Step = 'discard' | 'adopt' | 'folders' | 'original' | 'folder' | 'sweep';

const nameOf = (path: string) => path.slice(Math.max(path.lastIndexOf('/'), path.lastIndexOf('\\')) + 1);
const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** Cleaning up goes on without the user. The trace says where it failed, and names no file. */
async function quietly<T>(step: Step, action: () => Promise<T>): Promise<T | undefined> {
  try {
    return await action();
  } catch {
    CrashReporter.addBreadcrumb({
      message: 'temp_cleanup_failed',
      category: 'customer_vault',
      level: 'warning',
      data: { step },
    });
    return undefined;
  }
}

/** Where a path leads, when it names a file in the app's own cache. Nothing else is ever moved or deleted. */
async function ownFile(path: string): Promise<string | undefined> {
  const files = platform.cacheFiles;
  const root = await files?.folder();
  if (!files || !root || !path || (await files.typeOf(path)) !== 'file') return undefined;
  const place = await files.resolve(path);
  return place.startsWith(`${await files.resolve(root)}/`) ? place : undefined;
}

const dropEmptyFolder = (folder: string) =>
  quietly('folder', async () => {
    const files = platform.cacheFiles;
    if (files && UUID.test(nameOf(folder)) && (await files.namesIn(folder)).length === 0) await files.delete(folder);
  });

async function deleteOwn(path: string): Promise<void> {
  const place = await ownFile(path);
  if (!place) return;
  await platform.cacheFiles?.delete(place);
  await dropEmptyFolder(parentOf(place));
}

/** The folders that pickers have left in the cache; none when that can't be told. */
const pickerFolders = () =>
  quietly('folders', async () => {
    const files = platform.cacheFiles;
    const root = await files?.folder();
    if (!files || !root) return undefined;
    const folders: string[] = [];
    for (const name of (await files.namesIn(root)).filter((known) => UUID.test(known))) {
      if ((await files.typeOf(`${root}/${name}`)) === 'folder') folders.push(`${root}/${name}`);
    }
    return folders;
  });

/**
 * Copies of papers on their way into the vault. They lie in the phone's cache under names that say nothing, and go as
 * soon as they are sent or given up; what an earlier run has left goes with the next sweep.
 */
export class VaultTempFiles {
  /** Names of those in use. */
  readonly #kept = new Set<string>();

  keep(path: string): void {
    this.#kept.add(nameOf(path));
  }

  discard(path: string): Promise<void> {
    this.#kept.delete(nameOf(path));
    // Without a cache, as in a browser, the copies are in the page's memory.
    const drop = platform.cacheFiles ? deleteOwn : platform.temporaryFiles.delete;
    return quietly('discard', () => drop(path)).then(() => {});
  }

  /** Gives a copy of the app's own another place and name; whatever else was picked is used where it lies. */
  async adopt(path: string, extension: string): Promise<string> {
    const adopted = await quietly('adopt', async () => {
      const files = platform.cacheFiles;
      const [root, place] = [await files?.folder(), await ownFile(path)];
      if (!files || !root || !place) return undefined;
      const folder = `${root}/${FOLDER}`;
      if (!(await files.typeOf(folder))) await files.makeFolder(folder);
      const next = `${folder}/${randomText(32, '0123456789abcdef')}.${extension}`;
      this.keep(next);
      await files.move(place, next);
      await dropEmptyFolder(parentOf(place));
      return next;
    });
    return adopted ?? path;
  }

  /** Has a picture picked, and leaves nothing of it but the one copy. */
  async takePhoto(pick: () => Promise<string | undefined>): Promise<string | undefined> {
    const before = await pickerFolders();
    const picked = await pick();
    if (!picked) return undefined;
    const photo = await this.adopt(picked, 'jpg');
    if (before) await this.#dropOriginals(before, nameOf(picked).replace(/^scaled_/, ''));
    return photo;
  }

  /** Pickers that make a picture smaller keep the large one as well. */
  async #dropOriginals(before: readonly string[], name: string): Promise<void> {
    const added = (await pickerFolders())?.filter((folder) => !before.includes(folder)) ?? [];
    await quietly('original', async () => {
      for (const folder of added) await deleteOwn(`${folder}/${name}`);
    });
  }

  async sweep(): Promise<void> {
    await quietly('sweep', async () => {
      const files = platform.cacheFiles;
      const root = await files?.folder();
      const folder = `${root}/${FOLDER}`;
      if (!files || !root || (await files.typeOf(folder)) !== 'folder') return;
      for (const name of await files.namesIn(folder)) {
        const path = `${folder}/${name}`;
        await quietly('sweep', async () => {
          const isLeft = (await files.typeOf(path)) === 'file' && !this.#kept.has(name);
          if (isLeft) await files.delete(path);
        });
      }
    });
  }
}
