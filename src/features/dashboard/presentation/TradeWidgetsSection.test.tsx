/*
 * Runs the app with a made-up answer to `/trade-widgets` and compares the trade section of the
 * dashboard with the expected texts. Each case brings its widgets and what should be read from the
 * heading on, one text for each element. The answer is put in place before the dashboard is
 * opened, so that its request meets it.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
// Its code is there before the first test begins to wait for it.
import './DashboardScreen';

/**
 * `value` is unknown so that a case can send what is not a number, such as '4'.
 */
const counter = (title: string, value: unknown) => ({ code: title, type: 'counter', title, data: { value } });
const capacity = (title: string, data: object) => ({ code: title, type: 'capacity', title, data });

// In the last case 2.9 is shown as 2, the string '4' counts as no data, and the bucket without a
// label is left out. "Parçalar" has only a zero count, so it joins "Motor" in the line of empty
// ones.
test.each([
  ['a type that the app does not know', [{ code: 'a', type: 'map', title: 'Harita' }], []],
  ['nothing to count yet', [counter('Araç', 0), capacity('Lift', {})], ['Meslek Panosu', 'Henüz veri yok']],
  [
    'figures with and without data',
    [
      counter('Araç', 2.9),
      counter('Motor', '4'),
      capacity('Lift', { value: 5, total: 4 }),
      capacity('Kabin', { value: 3, total: 0 }),
      capacity('Fırın', { value: -3 }),
      {
        code: 'b',
        type: 'distribution',
        title: 'İşler',
        data: { buckets: [{ label: 'Yağ', count: 2 }, { count: 9 }] },
      },
      { code: 'c', type: 'distribution', title: 'Parçalar', data: { buckets: [{ label: 'Balata', count: 0 }] } },
    ],
    ['Meslek Panosu', 'Araç2', 'Lift5 / 4', 'Kabin3 / 0', 'Fırın-3', 'İşlerYağ2', 'Henüz veri yok: Motor, Parçalar'],
  ],
])('%s', async (_, widgets, shown) => {
  const { screen, network, router } = await startApp({ as: 'employee', mode: 'customer' });
  network.intercept = ({ url }) => (url.endsWith('/trade-widgets') ? Response.json({ data: { widgets } }) : undefined);
  router.go('/dashboard');
  // The first case expects no texts at all, which would also be true of a page that is not drawn
  // yet. Waiting for the next section's heading rules that out.
  await expect.element(screen.getByText('Hızlı İşlemler')).toBeVisible();
  // Goes from sibling to sibling until the next section's heading. Without a "Meslek Panosu"
  // heading the list stays empty.
  const texts = () => {
    const heading = screen.getByRole('heading', { name: 'Meslek Panosu' }).query();
    const found = [];
    for (
      let part = heading;
      part && part.textContent !== 'Hızlı İşlemler';
      part = part.nextElementSibling as HTMLElement
    ) {
      found.push(part.textContent);
    }
    return found;
  };
  await expect.poll(texts).toEqual(shown);
  const bars = screen.getByRole('progressbar').elements();
  // Only the last case expects more than two texts, and there only "Lift" has a bar: 5 of 4 is
  // held at 100. "Kabin" has a total of 0 and "Fırın" has none.
  expect(bars.map((bar) => bar.getAttribute('aria-valuenow'))).toEqual(shown.length > 2 ? ['100'] : []);
});
