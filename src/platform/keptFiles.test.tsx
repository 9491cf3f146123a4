import { expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { BrowserKeptFiles } from './keptFiles';
import { BrowserSecureStore } from './secureStore';

const photo = (content: string) => new Blob([content], { type: 'image/jpeg' });

/** All that whoever looks into the browser's storage can read. */
async function lyingOpen(): Promise<string> {
  const cache = await caches.open('kept-files');
  const files = await Promise.all((await cache.keys()).map((address) => cache.match(address)));
  return (await Promise.all(files.map((file) => file!.text()))).join();
}

test('only the app can read what it keeps, also what an earlier version has left open', async () => {
  const cache = await caches.open('kept-files');
  await cache.put(`/kept-files/${encodeURIComponent('photos/1@1/old')}`, new Response(photo('Zeynep')));
  const files = new BrowserKeptFiles(new BrowserSecureStore());
  await files.write('photos/1@1/new', photo('Kemal'));
  expect(await lyingOpen()).not.toMatch(/Zeynep|Kemal/);

  const next = new BrowserKeptFiles(new BrowserSecureStore());
  expect((await next.names()).toSorted()).toEqual(['photos/1@1/new', 'photos/1@1/old']);
  const [old, newer] = [await next.read('photos/1@1/old'), await next.read('photos/1@1/new')];
  expect([await old?.text(), await newer?.text(), newer?.type]).toEqual(['Zeynep', 'Kemal', 'image/jpeg']);
  for (const name of await next.names()) await next.delete(name);
  expect(await next.names()).toEqual([]);
});

test('what was sealed with a key that is gone is as good as not there', async () => {
  const files = new BrowserKeptFiles(new BrowserSecureStore());
  await files.write('lost', photo('Zeynep'));
  await cdp().send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes: 'indexeddb' });
  expect(await new BrowserKeptFiles(new BrowserSecureStore()).read('lost')).toBeUndefined();
  await files.delete('lost');
});
