import {
  lstat,
  mkdir,
  mkdtemp,
  readdir,
  realpath,
  rename,
  rm,
  rmdir,
  symlink,
  unlink,
  writeFile,
} from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { beforeEach, expect, test } from 'vitest';
import { installPlatform, platform } from '~/platform';
import type { CacheFiles } from '~/platform/cacheFiles';
import { PdfRefusedError } from '~/platform/pdfPicker';
import { NewPaper } from './NewPaper';
import { VaultTempFiles } from './VaultTempFiles';
import { pickVaultPdf } from './vaultPdf';

const UUID = '0a1b2c3d-0000-4000-8000-00000000000a';
const OTHER = '0a1b2c3d-0000-4000-8000-00000000000b';

let top: string;
let cache: string;
let files: VaultTempFiles;

async function typeOf(path: string) {
  const found = await lstat(path).catch(() => undefined);
  if (!found) return undefined;
  if (found.isSymbolicLink()) return 'link';
  return found.isDirectory() ? 'folder' : 'file';
}

const onDisk: CacheFiles = {
  folder: async () => cache,
  typeOf,
  resolve: realpath,
  namesIn: readdir,
  makeFolder: (path) => mkdir(path).then(() => {}),
  move: rename,
  delete: async (path) => ((await typeOf(path)) === 'folder' ? rmdir(path) : unlink(path)),
};

/** Writes files below the top folder, and gives their paths. */
async function put(...names: string[]) {
  const paths = names.map((name) => `${top}/${name}`);
  for (const path of paths) {
    await mkdir(path.slice(0, path.lastIndexOf('/')), { recursive: true });
    await writeFile(path, 'x');
  }
  return paths as [string, ...string[]];
}

beforeEach(async () => {
  top = await mkdtemp(`${tmpdir()}/vault-`);
  cache = `${top}/cache`;
  await mkdir(cache);
  files = new VaultTempFiles();
  const restore = installPlatform({ cacheFiles: onDisk });
  return async () => {
    restore();
    await rm(top, { recursive: true });
  };
});

test('a photograph leaves one copy in the cache, and none once it is given up', async () => {
  await put(`cache/${UUID}/before.jpg`);
  const photo = await files.takePhoto(async () => {
    const [picked] = await put(`cache/${OTHER}/scaled_a.jpg`, `cache/${OTHER}/a.jpg`);
    return picked;
  });
  expect(photo).toMatch(/\/cache\/kasa_gecici\/[\da-f]{32}\.jpg$/);
  expect((await readdir(cache)).sort()).toEqual([UUID, 'kasa_gecici']);
  await files.sweep();
  expect(await typeOf(photo!)).toBe('file');
  await files.discard(photo!);
  expect(await readdir(`${cache}/kasa_gecici`)).toEqual([]);
});

test('nothing outside the cache is moved or deleted, not even through a link', async () => {
  const [gallery, left] = await put('gallery/a.jpg', 'cache/kasa_gecici/left.jpg', 'cache/kasa_gecici/sub/b.jpg');
  await symlink(`${top}/gallery`, `${cache}/way`);
  await symlink(gallery, `${cache}/kasa_gecici/link.jpg`);
  for (const path of [
    gallery,
    `${cache}/way/a.jpg`,
    `${cache}/kasa_gecici/link.jpg`,
    `${cache}/../gallery/a.jpg`,
    '',
  ]) {
    expect(await files.adopt(path, 'jpg')).toBe(path);
    await files.discard(path);
  }
  await files.sweep();
  expect(await typeOf(gallery)).toBe('file');
  expect(await typeOf(left!)).toBeUndefined();
  expect((await readdir(`${cache}/kasa_gecici`)).sort()).toEqual(['link.jpg', 'sub']);
});

test('of a new paper the file chosen last is kept, also when it could not be sent, and none once it is closed', async () => {
  const paper = new NewPaper(files, [{ key: 'invoice', label: 'Fatura' }]);
  const close = paper.open();
  const choose = async (name: string, meanwhile = () => {}) => {
    const pick = async () => {
      meanwhile();
      return (await put(`cache/${name}`))[0];
    };
    const restore = installPlatform({ picturePicker: { ...platform.picturePicker, pick } });
    await paper.pickPhoto('gallery');
    restore();
  };
  const left = () => readdir(`${cache}/kasa_gecici`);
  await choose('a.jpg');
  await choose('b.jpg');
  await expect(paper.send(() => Promise.reject(new Error('x')))).rejects.toThrow('x');
  await expect.poll(left).toEqual([paper.wish?.address.split('/').at(-1)]);
  await choose('c.jpg', close);
  await expect.poll(left).toEqual([]);
});

const MOST = 15_728_640;

test.each([
  [1, undefined],
  [MOST, undefined],
  [MOST + 1, 'Bu PDF çok büyük. Belge en çok 15 MB olabilir.'],
  [0, 'Bu PDF okunamadı. Dosyayı telefonuna indirip tekrar dene.'],
])('a PDF of %d bytes is kept, or refused and deleted: %s', async (size, refusal) => {
  const [path] = await put('cache/kasa_gecici/a.pdf');
  const restore = installPlatform({ pickPdf: async () => ({ path, size }) });
  const picked = pickVaultPdf(files);
  if (refusal) await expect(picked).rejects.toThrow(refusal);
  else expect(await picked).toEqual({ path, size });
  restore();
  await files.sweep();
  expect(await typeOf(path)).toBe(refusal ? undefined : 'file');
});

test.each([
  [new PdfRefusedError('not_pdf'), 'Bu dosya PDF değil. Bir PDF seç.'],
  [new Error('x'), 'PDF alınamadı. Dosyayı telefonuna indirip tekrar dene.'],
])('%s is put into words', async (error, words) => {
  const restore = installPlatform({ pickPdf: () => Promise.reject(error) });
  await expect(pickVaultPdf(files)).rejects.toThrow(words);
  restore();
});
