/*
 * Checks the tile on the home screen against the session's test phone: what it holds after
 * publishing and clearing, which addresses open a page, and that a tile which rejects does not
 * make the publisher reject.
 */
import { expect, test } from 'vitest';
import { parseMobileSummary } from '~/domain/entities/MobileSummary';
import { platform } from '~/platform';
import { startSession } from '~/testing/session';
import { HomeWidgetPublisher } from './HomeWidgetPublisher';

/**
 * Names no count of open orders, which is why `rn_in_service` is expected as '0'.
 */
const { dashboard } = parseMobileSummary({ data: { dashboard: { ready: 2, waiting_approval: 1 } } })!;
/** The tests' phone is in Honolulu. */
const fivePastNine = Temporal.Instant.from('2025-03-14T19:05Z');

test("the tile shows the counts with the phone's own time, and none of them after signing out", async () => {
  const { homeTile } = startSession().phone;
  const publisher = new HomeWidgetPublisher();
  await publisher.publish(dashboard, fivePastNine);
  // Honolulu is ten hours behind UTC, so 19:05Z reads 09:05.
  expect(homeTile.shown).toEqual({
    rn_signed_in: true,
    rn_in_service: '0',
    rn_ready: '2',
    rn_waiting_approval: '1',
    rn_as_of: '09:05',
  });
  await publisher.clear();
  // `toEqual` passes over undefined properties, so the counts may be gone or be stored as
  // undefined.
  expect(homeTile.shown).toEqual({ rn_signed_in: false });
});

test('only the pages that the tile offers open, each tap once, also the one that launched the app', async () => {
  const { homeTile } = startSession().phone;
  const opened: string[] = [];
  const publisher = new HomeWidgetPublisher();
  homeTile.launchedBy = 'ravelo://app/dashboard';
  await publisher.listenClicks((route) => opened.push(route));
  const taps = ['ravelo://app/orders?durum=ready', 'ravelo://app/orders?durum=delivered', 'ravelo://other/orders'];
  for (const uri of [...taps, 'https://app/orders', 'ravelo://app/settings']) homeTile.tap(uri);
  // The launching address comes first, because `listenClicks` handles it before it resolves.
  // Another status, host, scheme or page opens nothing.
  expect(opened).toEqual(['/dashboard', '/orders?durum=ready']);
});

test('a phone whose tile fails keeps it to itself', async () => {
  startSession();
  const broken = () => Promise.reject(new Error('no launcher'));
  platform.homeTile.save = broken;
  platform.homeTile.onTap = broken;
  const publisher = new HomeWidgetPublisher();
  await publisher.publish(dashboard, fivePastNine);
  await publisher.listenClicks(() => {});
});
