/*
 * Opens the app as an owner whose world has been arranged for the purpose, then follows the
 * dashboard's leads. It reads the chips, taps a deadline, goes back and taps the showcase row,
 * checking the path after each tap.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './DashboardScreen';

test('who waits and what runs out lead to the pages that deal with them', async () => {
  const world = demoWorld();
  // With reviews and quote requests emptied, the test expects no chip for reviews and a "Teklif
  // talebi" without a number.
  world.reviews = [];
  world.quoteRequests = [];
  world.businesses[0]!.platform_capabilities = { quote_center: true };
  const [deadline] = world.deadlines;
  // Three copies of one demo deadline, which differ only in the fields set here. The third is the
  // one to be tapped; its `{remaining}` is expected to read "7 saat kaldı".
  world.deadlines = [
    { ...deadline!, id: 1, key: 'boost:1', template: 'Reklam', app_route: '/marketplace' },
    { ...deadline!, id: 2, key: 'cards', template: 'Kart', app_route: '/cards/orders' },
    { ...deadline!, id: 3, key: 'quote', template: 'Teklif — {remaining}' },
  ];
  const { screen, router } = await startApp({ as: 'owner', world });
  const chips = screen.getByRole('button', { name: /Randevu talebi|Teklif talebi|yorum/ });
  await expect.element(chips.first()).toBeVisible();
  expect(chips.elements().map(({ textContent }) => textContent)).toEqual(['Randevu talebi 2', 'Teklif talebi']);

  await screen.getByRole('button', { name: 'Teklif — 7 saat kaldı' }).click();
  expect(router.current?.path).toBe('/quote-requests');
  await expect.element(screen.getByText(/^(Reklam|Kart)$/)).not.toBeInTheDocument();
  // The showcase row is on the dashboard, which the tap on the deadline has left.
  router.back();
  await screen.getByRole('button', { name: 'Vitrin %80 — Vitrine fotoğraf ekleyin' }).click();
  expect(router.current?.path).toBe('/marketplace');
});
