/*
 * Checks when the vehicle catalogue comes from the server and when from the phone, and what is
 * stored in between. The body and its tag are planted in or read from the fake preferences, while
 * `network.intercept` answers in place of the fake server. The last test goes through the provider
 * to count requests.
 */
import { expect, test, vi } from 'vitest';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { vehicleCatalogProvider } from '~/features/vehicle_catalog/vehicleCatalogProvider';
import { platform } from '~/platform';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { VehicleCatalogRepository } from './VehicleCatalogRepository';

const BODY = 'vehicle_catalog.body';
const ETAG = 'vehicle_catalog.etag';

/**
 * A new repository each time, so only the preferences carry anything from one load to the next.
 * Without a catalogue it gives undefined, not an empty list.
 */
const load = async () => {
  const catalog = await new VehicleCatalogRepository().load();
  return catalog && VehicleCatalog.brandsFor(catalog);
};
const reply = (body: string, headers = {}) => new Response(body, { headers });
/**
 * The uneven spaces are wanted: text that was parsed and written out again would not match.
 */
const catalogOf = (name: string) => `{ "data": {"types":{"car":{"brands":[{"name":"${name}"}]}}} }`;

test('an unchanged catalogue is taken from the phone, and stored no second time', async () => {
  const { world, phone } = startSession();
  const first = await load();
  expect(first).toContain('Togg');
  // Spied on only now, since the first load has to store the catalogue.
  const write = vi.spyOn(phone.preferences, 'set');
  expect(await load()).toEqual(first);
  expect(world.requests.at(-1)?.headers['if-none-match']).toBe(phone.preferences.entries.get(ETAG));
  expect(write).not.toHaveBeenCalled();
  world.vehicleCatalog.types.car.brands = [];
  expect(await load()).toEqual([]);
});

test('the catalogue is kept as it came; without a tag the next start asks for all of it', async () => {
  const { network, phone, world } = startSession();
  // A tag without a body: it must not be sent, and must be gone after a reply that has none.
  phone.preferences.entries.set(ETAG, '"old"');
  network.intercept = () => reply(catalogOf('Fiat'));
  expect(await load()).toEqual(['Fiat']);
  expect([phone.preferences.entries.get(BODY), phone.preferences.entries.has(ETAG)]).toEqual([
    catalogOf('Fiat'),
    false,
  ]);
  expect(world.requests).toEqual([]);
});

test.each<[string, () => Response]>([
  ['no connection', () => Response.error()],
  ['a server fault', () => new Response('{}', { status: 500 })],
  ["a hotel's sign-in page", () => reply('<html>')],
  ['no catalogue', () => reply('[]')],
])('%s: the stored catalogue serves', async (_, answer) => {
  const { network, phone } = startSession();
  network.intercept = answer;
  expect(await load()).toBeUndefined();
  phone.preferences.entries.set(BODY, catalogOf('Fiat'));
  expect(await load()).toEqual(['Fiat']);
});

test('preferences that fail are no error', async () => {
  startSession();
  platform.preferences.text = () => Promise.reject(new Error('locked'));
  platform.preferences.set = () => Promise.reject(new Error('full'));
  expect(await load()).toBeUndefined();
});

test('all screens of one run share one request', async () => {
  const { container, world } = startSession();
  // The first screen has left before the second one comes, so the result must outlive its last
  // listener.
  for (let screen = 0; screen < 2; screen++) {
    const leave = container.listen(vehicleCatalogProvider, () => {});
    await container.read(vehicleCatalogProvider.future);
    leave();
    await settled();
  }
  expect(world.requests).toHaveLength(1);
});
