/*
 * Runs the discover page in a browser against the app's test world, through its visible texts and
 * roles. The first three tests start the whole app and act as a user would: choosing a province,
 * searching, locating the phone and retrying after failures. The last one mounts the app itself,
 * so that a delay is in place before anything is drawn, and measures whether the page shifts while
 * it loads.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { RaveloApp } from '~/app/RaveloApp';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { startApp } from '~/testing/app';
import { startSession } from '~/testing/session';

test('the province that is chosen counts for the page, for what it leads to, and for the next start', async () => {
  const { screen, world, phone, router } = await startApp({ mode: 'customer' });
  await expect.element(screen.getByText('Öne çıkan işletmeler')).toBeVisible();
  // The one in the dark head of the page: the search below has its own.
  await screen.getByRole('button', { name: 'Tüm iller' }).first().click();
  // Looked up inside the dialog, because the page behind it can have controls with the same name.
  await screen.getByRole('dialog').getByRole('button', { name: 'Ankara' }).click();
  await expect.element(screen.getByRole('button', { name: 'Ankara' }).first()).toBeVisible();
  // One request from the start without a province and one more for Ankara. The poll gives the
  // second time to go out, and a needless reload would make a third.
  await expect.poll(() => world.requests.filter(({ path }) => path.includes('/public/campaigns'))).toHaveLength(2);
  // The stored entry is what a later start can read the province from.
  expect(phone.preferences.entries.get('ravelo_customer_city')).toBe('Ankara');

  const field = screen.getByPlaceholder(/Ne yaptıracaksın/);
  // Trimmed, this is one character, under the two that the search field asks for, so Enter must
  // leave the path at /m.
  await field.fill(' a ');
  await userEvent.keyboard('{Enter}');
  expect(router.current?.path).toBe('/m');
  await field.fill('balata');
  await userEvent.keyboard('{Enter}');
  // The results carry the typed word in quotes as their heading. The province was never typed
  // here, so finding Ankara in the list shows that the choice went along.
  await expect.element(screen.getByRole('heading', { name: '"balata"' })).toBeVisible();
  await expect
    .element(
      screen
        .getByRole('list', { name: 'Dükkânlar' })
        .getByText(/Ankara/)
        .first(),
    )
    .toBeVisible();
});

test('a phone that may not be located leaves everything as it is and says why; one that may puts the nearest first', async () => {
  const { screen, phone, router } = await startApp({ mode: 'customer' });
  // Set after the start and before the tap: the permission matters only once the tile asks for the
  // position.
  phone.location.allowed = 'deniedForever';
  await screen.getByRole('button', { name: 'Yakınımda' }).click();
  await expect.element(screen.getByText('Konum izni verilmedi. İli listeden seçebilirsin.')).toBeVisible();
  expect(router.current?.path).toBe('/m');

  // The same page and the same tile are used again, which also shows that a refusal doesn't block
  // a later attempt.
  phone.location.allowed = 'granted';
  await screen.getByRole('button', { name: 'Yakınımda' }).click();
  await expect.element(screen.getByRole('heading', { name: 'Yakınındaki dükkânlar' })).toBeVisible();
  await expect.element(screen.getByRole('list', { name: 'Dükkânlar' }).getByText(/ km$/).first()).toBeVisible();
});

test('sections that fail are left out, and the newest workshops can be asked for again', async () => {
  // Starting on the account page leaves time to set up the failing answers before the discover
  // page is opened.
  const { screen, network } = await startApp({ mode: 'customer', at: '/m/hesap' });
  await expect.element(screen.getByRole('heading', { name: 'Hesap' })).toBeVisible();
  // Every public directory request gets a 500, while undefined lets the others through as usual.
  // The newest workshops then show their failure text, and the showcase leaves no heading behind.
  network.intercept = ({ url }) => (url.includes('/public/') ? Response.json({}, { status: 500 }) : undefined);
  await screen.getByRole('button', { name: 'Keşfet' }).click();
  await expect.element(screen.getByText('Dükkânlar yüklenemedi')).toBeVisible();
  await expect.element(screen.getByText('Öne çıkan işletmeler')).not.toBeInTheDocument();
  // The network must work again before the retry is tapped, or the second attempt would fail like
  // the first.
  network.intercept = undefined;
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('Aydın Oto Servis').first()).toBeVisible();
});

// Each row holds back one of two requests by 1.5 seconds, so that either can be the last to
// arrive.
test.each([
  ['the account', '/customer-account/me', 1_500],
  ['the application', '/business-application', 1_500],
])('nothing moves when %s of a vehicle owner comes late', async (_, late, ms) => {
  // Only the session is prepared here. The delay has to be in place before the first render, which
  // is why the app is mounted by hand further down.
  const { container, network } = startSession({ customer: 1 });
  network.intercept = async ({ url }) => {
    if (url.endsWith(late)) await new Promise((resolve) => setTimeout(resolve, ms));
    return undefined;
  };
  container.read(routesProvider.controller).state = routes;
  const screen = await render(<RaveloApp container={container} />);
  // Collects the distinct heights at which the search field is seen. A field that moved from 180
  // to 230 would leave two entries, one that stays leaves one.
  const places = new Set<number>();
  // Its appearance ends the wait: by then the late answer has arrived and been drawn.
  const notice = screen.getByRole('button', { name: 'İşletme hesabı aç' });
  // The poll does double duty: every 10 ms it notes where the field is, then reports whether the
  // notice is there. While the placeholder stands there is no field, and that pass notes nothing.
  await expect
    .poll(
      () => {
        const field = screen.getByPlaceholder(/Ne yaptıracaksın/).query();
        if (field) places.add(field.getBoundingClientRect().y);
        return notice.elements();
      },
      { interval: 10 },
    )
    .toHaveLength(1);
  // Inside the poll the field is measured before the notice is looked up, so the layout with the
  // notice in it may not have been measured yet. This last reading makes sure of it.
  places.add(
    screen
      .getByPlaceholder(/Ne yaptıracaksın/)
      .element()
      .getBoundingClientRect().y,
  );
  expect(places.size).toBe(1);
});
