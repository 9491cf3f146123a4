import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { startSession } from '~/testing/session';
import { openKept } from './KeptPage';

test('what has not found its form on a page, which could not be loaded, waits for the next visit', async () => {
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  startSession();
  const open = () => openKept({ owner: '1@1', address: '/', isOpen: () => false }, '/orders/7', '');
  const page = { location: '/orders/7', name: '', isPassing: false };
  const draft = { photo: new File(['Zeynep'], 'önden.jpg') };
  await (await open()).write(page, { '': { note: 'Fren' }, draft });

  const unread = await open();
  expect(unread.take('')).toEqual({ note: 'Fren' });
  await unread.write({ ...page, isPassing: true }, {});
  await unread.leave();
  now = now.add({ hours: 24 });
  const next = await open();
  expect([next.take(''), next.take('draft')]).toEqual([
    undefined,
    { photo: expect.objectContaining({ name: 'önden.jpg', size: 6 }) },
  ]);
  await next.leave();
  expect((await open()).take('draft')).toBeUndefined();
});

test('what is typed once the earlier words have been saved is not as old as they', async () => {
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  startSession();
  const kept = await openKept({ owner: '1@1', address: '/', isOpen: () => false }, '/orders/7/parts', '');
  const page = { location: '/orders/7/parts', name: '', isPassing: false };
  const type = (name: string) => kept.write(page, { '': { entered: { name } } }, now);
  const typedAt = now;
  await type('Balata');
  now = now.add({ minutes: 11 });
  await kept.write(page, { '': { entered: { name: 'Balata' } } }, typedAt);
  expect(kept.leftSince?.epochMilliseconds).toBe(typedAt.epochMilliseconds);
  await kept.write(page, {}, now);
  await type('Disk');
  expect(kept.leftSince).toBeUndefined();
});
