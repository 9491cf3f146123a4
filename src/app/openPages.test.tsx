import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { stoppedClock } from '~/testing/stoppedClock';
import { demoWorld, type World } from '../../backend/world';

const inMinutes = (minutes: number) =>
  Temporal.Now.instant()
    .add({ seconds: minutes * 60 + 30 })
    .toString();

const cases: [page: string, prepare: (world: World) => void, before: string, after: string][] = [
  [
    '/dashboard',
    ({ deadlines }) => Object.assign(deadlines[0]!, { template: 'Teklif — {remaining}', ends_at: inMinutes(130) }),
    'Teklif — 2 saat kaldı',
    'Teklif — 1 saat kaldı',
  ],
  [
    '/team/live',
    ({ shifts }) => Object.assign(shifts[0]!, { location: { latitude: 41, longitude: 29, pinged_at: inMinutes(-12) } }),
    'Son konum: 11 dk önce',
    'Son konum: 41 dk önce',
  ],
  [
    '/quote-requests',
    ({ quoteRequests }) => {
      for (const row of quoteRequests) if (row.offers_close_at) Object.assign(row, { offers_close_at: inMinutes(43) });
    },
    '43 dk kaldı',
    '13 dk kaldı',
  ],
];

test.each(cases)('%s goes on with the time while it stays open', async (page, prepare, before, after) => {
  const pass = stoppedClock();
  const world = demoWorld();
  prepare(world);
  const { screen, atRest } = await startApp({ as: 'owner', at: page, world });
  await expect.element(screen.getByText(before).first()).toBeInTheDocument();
  await atRest();
  const asked = world.requests.length;
  pass(30 * 60);
  await expect.element(screen.getByText(after).first()).toBeInTheDocument();
  expect(world.requests).toHaveLength(asked);
});
