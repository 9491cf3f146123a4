/*
 * Tests the search in two ways: through the repository against the world that `signIn` sets up,
 * and by giving bodies straight to the parser. The first way covers what is sent and how a reply
 * that is no JSON fails; the second covers which hits survive parsing.
 */
import { expect, test } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { GlobalSearchResult, parseGlobalSearch } from '~/domain/entities/GlobalSearchResult';
import { signIn } from '~/testing/session';
import { ApiGlobalSearchRepository } from './ApiGlobalSearchRepository';

const repository = new ApiGlobalSearchRepository();

test('one text finds vehicles, customers and orders; a single letter asks for nothing', async () => {
  const { world } = await signIn();
  // `toBe` compares identity, so the shared empty result itself must come back. Trimmed, ' a ' is
  // one letter long.
  expect(await repository.search(' a ')).toBe(GlobalSearchResult.empty);
  expect(world.requests).toEqual([]);
  const order = world.serviceOrders.at(-1)!;
  const { orders } = await repository.search(String(order.id));
  expect(orders).toContainEqual(expect.objectContaining({ id: String(order.id), status: 'received' }));
  // Upper case by Turkish rules turns i into İ, so the match has to cope with that pair too.
  const { customers } = await repository.search(String(world.customers[0]!.full_name).toLocaleUpperCase('tr'));
  expect(customers[0]).toMatchObject({ id: String(world.customers[0]!.id), phone: world.customers[0]!.phone });
});

test('a page in place of JSON is a failure, not an empty answer', async () => {
  const { network } = await signIn();
  network.intercept = () => new Response('<html>Wi-Fi</html>', { headers: { 'Content-Type': 'text/html' } });
  await expect(repository.search('kaya')).rejects.toThrow(FormatError);
});

test('hits that cannot be shown or opened are left out', () => {
  // Vehicle 1 has no plate and customer 3 only a blank name, so both go. Order 4 stays without a
  // status, and order 6 loses its unknown status but keeps the label.
  const data = {
    vehicles: [{ id: 1 }, { id: 2, plate: ' 34 ABC 1 ' }, 'x'],
    customers: [{ id: 3, name: ' ' }],
    orders: [{ id: 4 }, { id: 5, status: 'waitingParts' }, { id: 6, status: 'lost', status_label: 'Kayıp' }],
  };
  const result = {
    vehicles: [{ id: '2', plate: '34 ABC 1' }],
    customers: [],
    orders: [{ id: '4' }, { id: '5', status: 'waitingParts' }, { id: '6', statusLabel: 'Kayıp' }],
  };
  expect(parseGlobalSearch({ data })).toEqual(result);
  expect(parseGlobalSearch(data)).toEqual(result);
  expect(parseGlobalSearch({ data: [] })).toBe(GlobalSearchResult.empty);
});
