/*
 * Drives the gallery of a vehicle in a running app against a demo world whose photos each test
 * chooses. The shared open function replaces the world's photos, starts the app as the owner and
 * walks to the gallery through the vehicle's tab. The tests then act on the page and check both
 * what it shows and, where data changes, what the world holds. They cover sharing, filing and
 * deleting, touch gestures, the comparison and the drawing of long lists.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import { touch, touchWithAll } from '~/testing/touch';
import { demoWorld } from '../../../../backend/world';

/**
 * The demo world must hold a photo of this order: it serves as the pattern for all others and
 * names the vehicle to open.
 */
const ORDER = 101;

/** The gallery of a vehicle whose photos show these, the newest first. */
async function open(categories: readonly string[]) {
  const world = demoWorld();
  const pattern = world.photos.find(({ service_order_id }) => service_order_id === ORDER)!;
  // Each photo is a day older than the one before: index 0 is taken on 20 March, index 1 on 19
  // March. Ids rise from 1 as the dates fall, so the first category given is the newest photo.
  const takenAt = (day: number) => Temporal.Instant.from('2026-03-20T09:00:00Z').subtract({ hours: 24 * day });
  world.photos = categories.map((category, i) => {
    const own = { id: i + 1, category, motif: category, taken_at: takenAt(i).toString() };
    // What is spread or named later wins over the pattern, so that no photo starts out paired or
    // shared.
    return { ...pattern, ...own, pair_key: null, is_shareable: false };
  });
  const app = await startApp({ as: 'owner', at: `/vehicles/${pattern.vehicle_id}`, world });
  const { screen } = app;
  // Exact names keep the filter 'Ön' apart from the tile 'Ön Senkronize', whose name is joined
  // from the labels lying on the photo.
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  await screen.getByRole('tab', { name: 'Fotoğraflar' }).click();
  await button('Galeri').click();
  await expect.element(screen.getByRole('heading', { name: 'Fotoğraf Galerisi' })).toBeVisible();
  return { ...app, button };
}

const boxOf = (locator: { element: () => Element }) => locator.element().getBoundingClientRect();

test('a photo is shown to the customer, filed anew and deleted', async () => {
  const { screen, world, button, atRest } = await open(['other', 'front']);
  const choose = async (entry: string) => {
    await button('Fotoğraf işlemleri').first().click();
    await screen.getByRole('menuitem', { name: entry }).click();
  };
  await choose('Müşteriyle paylaş');
  await expect.element(screen.getByText('Fotoğraf müşterinin takip sayfasında görünür.')).toBeVisible();
  await expect.element(button('Diğer Müşteri görüyor Senkronize')).toBeVisible();

  // Changed in the world without telling the app, so the tile is still found under its old label
  // in the next step.
  world.photos[0]!.category = 'damage';
  await button('Diğer Müşteri görüyor Senkronize').click({ button: 'right' });
  await expect.element(screen.getByText('Güven: %20')).toBeVisible();
  await button('Uygula').click();
  await expect.element(screen.getByText('Kategori güncellendi: Hasar')).toBeVisible();

  await choose('Fotoğrafı sil');
  // Cancelling comes first, and the app is left to come to rest before counting, so that a
  // deletion sent by mistake would be noticed.
  await button('Vazgeç').click();
  await atRest();
  expect(world.photos).toHaveLength(2);
  await choose('Fotoğrafı sil');
  // The second click of the pair must not delete another photo: the one with id 2 has to remain.
  await button('Sil').dblClick();
  await expect.element(screen.getByText('Fotoğraf silindi.')).toBeVisible();
  expect(world.photos.map(({ id }) => id)).toEqual([2]);
});

test('two fingers enlarge a photo, one pulls in the next', async () => {
  const { screen, button } = await open(['front', 'rear', 'damage']);
  // The filter limits the pages too: a single rear photo gives '1 / 1', while all three give a
  // total of 3 further down.
  await button('Arka').click();
  await button('Arka Senkronize').click();
  await expect.element(screen.getByText('1 / 1', { exact: true })).toBeVisible();
  await button('Kapat').click();
  await button('Tümü').click();
  await button('Ön Senkronize').click();
  const place = screen.getByText(/^\d \/ 3$/);
  const photo = screen.getByRole('img', { name: 'Ön fotoğrafı' });
  await expect.element(photo).toBeVisible();
  const { width } = boxOf(photo);
  // One finger lands and moves a little before the second joins. The two then go from 40 to 120
  // pixels apart on both axes, which is a scale of 3, while their midpoint stays at 185, 320.
  const lift = await touchWithAll(
    [{ x: 150, y: 300 }],
    [{ x: 165, y: 300 }],
    [
      { x: 165, y: 300 },
      { x: 205, y: 340 },
    ],
    [
      { x: 125, y: 260 },
      { x: 245, y: 380 },
    ],
  );
  await lift();
  expect(boxOf(photo).width / width).toBeCloseTo(3, 0);
  // On the enlarged photo, a drag that would otherwise turn the page must leave it at the first
  // one.
  await (await touch({ x: 300, y: 300 }, { x: 60, y: 300 }))();
  await expect.element(place).toHaveTextContent('1 / 3');

  await button('Sonraki fotoğraf').click();
  await (await touch({ x: 300, y: 300 }, { x: 200, y: 300 }, { x: 60, y: 300 }))();
  await expect.element(place).toHaveTextContent('3 / 3');
  // There is no page after the last, so the same drag changes nothing.
  await (await touch({ x: 300, y: 300 }, { x: 60, y: 300 }))();
  await expect.element(place).toHaveTextContent('3 / 3');
});

test('a comparison begins with the last repair, and its line follows finger and keyboard', async () => {
  const { screen, world, container, button, router } = await open(['after_repair', 'front', 'before_repair']);
  // The suggestion picks the photos with ids 3 and 1, before and after the repair, so the button
  // is enabled at once.
  await button('Önce / sonra karşılaştır').click();
  await expect.element(button('Karşılaştır (2/2)')).toBeEnabled();
  // Removes a picked photo as a colleague might. Its pick must drop out of the count, and another
  // photo can take its place.
  world.photos = world.photos.filter(({ id }) => id !== 1);
  bumpDataVersionRef(container);
  await expect.element(button('Karşılaştır (1/2)')).toBeDisabled();
  await button('Ön Senkronize').click();
  await expect.element(button('Karşılaştır (2/2)')).toBeEnabled();
  await button('Karşılaştır (2/2)').click();

  const line = screen.getByRole('slider', { name: 'Önce sonra karşılaştırma çizgisi' });
  await expect.element(line).toHaveAttribute('aria-valuetext', '%50');
  const { left, width } = boxOf(line);
  // A drag from the middle to a quarter of the width takes the line from 50 to about 25 percent;
  // the check allows 24 to 26.
  await (await touch({ x: left + width / 2, y: 300 }, { x: left + width / 4, y: 320 }))();
  await expect.element(line).toHaveAttribute('aria-valuetext', expect.stringMatching(/^%2[4-6]$/));
  (line.element() as HTMLElement).focus();
  const press = (key: string) =>
    line.element().dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));
  // In steps of 10, four presses from about 25 go to 15, 5 and 0 and then stay there, which shows
  // that the line stops at its end.
  for (let i = 0; i < 4; i++) press('ArrowLeft');
  await expect.element(line).toHaveAttribute('aria-valuetext', '%0');
  press('ArrowRight');
  await expect.element(line).toHaveAttribute('aria-valuetext', '%10');
  // Going back closes the comparison but not the picking, which has to be cancelled by itself.
  router.back();
  await button('Vazgeç').click();
  await expect.element(screen.getByRole('heading', { name: 'Fotoğraf Galerisi' })).toBeVisible();
});

test('of many photos only those near the screen are held', async () => {
  // The rear photo comes last and is thus the oldest, so it marks the end of the list.
  const { button } = await open([...Array.from({ length: 200 }, () => 'front'), 'rear']);
  const held = button('Ön Senkronize');
  await expect.element(held.first()).toBeVisible();
  expect(held.elements().length).toBeLessThan(40);
  const [gallery] = [...document.querySelectorAll('ul')].slice(-1);
  gallery!.scrollIntoView({ block: 'end' });
  await expect.element(button('Arka Senkronize')).toBeInViewport();
  // Counted again at the end, to show that tiles left behind are let go and don't pile up.
  expect(held.elements().length).toBeLessThan(40);
});
