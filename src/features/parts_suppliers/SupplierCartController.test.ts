/*
 * Checks the request list without any screen: how quantities are capped, how many lines a supplier
 * gets, how lines are grouped, and what remains after a request was sent. Each test builds its own
 * `SupplierCartController` and reads `state` after the calls.
 */
import { expect, test } from 'vitest';
import { groupSupplierCart } from './groupSupplierCart';
import { SupplierCartController } from './SupplierCartController';
import type { SupplierCartLine } from './SupplierCartLine';

const line = (productId: number, more: Partial<SupplierCartLine> = {}): SupplierCartLine => ({
  productId,
  supplierId: 1,
  supplierName: 'Dudullu Oto Yedek',
  partNumber: 'FR-1',
  name: 'Balata',
  unitPrice: 100,
  stock: 5,
  quantity: 1,
  ...more,
});

const quantities = ({ state }: SupplierCartController) => state.map(({ quantity }) => quantity);

// Each expected result stands for one `add` of the same line. With 4 pieces and a stock of 5, the
// first gives 4, the second asks for 8 and is cut to 5 yet still counts as added, and the third
// meets the limit.
test.each<[string, Partial<SupplierCartLine>, string[], number[]]>([
  ['what is out of stock', { stock: 0 }, ['outOfStock'], []],
  ['no more than there is', { stock: 3 }, ['added', 'added', 'added', 'stockLimit'], [3]],
  ['as much as is left', { quantity: 4 }, ['added', 'added', 'stockLimit'], [5]],
  ['no more than 999', { stock: 5000, quantity: 1500 }, ['added', 'stockLimit'], [999]],
])('the list takes %s', (_, more, results, expected) => {
  const cart = new SupplierCartController();
  expect(results.map(() => cart.add(line(1, more)))).toEqual(results);
  expect(quantities(cart)).toEqual(expected);
});

test('a supplier gets 50 lines, and a known one keeps the price that was seen first', () => {
  const cart = new SupplierCartController();
  for (let id = 1; id <= 50; id++) cart.add(line(id));
  expect(cart.add(line(51))).toBe('tooManyLines');
  expect(cart.add(line(51, { supplierId: 2 }))).toBe('added');
  // The stock of 1 in this line is ignored: the known line with its stock of 5 decides, so the
  // quantity can go to 2.
  expect(cart.add(line(1, { unitPrice: 80, stock: 1 }))).toBe('added');
  expect(cart.state[0]).toMatchObject({ quantity: 2, unitPrice: 100, stock: 5 });
  // Cut to the stock of 5. Setting the next line to 0 removes it, which takes the 51 lines down to
  // 50.
  cart.setQuantity(1, 1200);
  cart.setQuantity(2, 0);
  expect([cart.state[0]?.quantity, cart.state.length]).toEqual([5, 50]);
});

test('lines stand by supplier, with the sum to the kuruş', () => {
  const cart = new SupplierCartController();
  cart.add(line(1, { quantity: 2, unitPrice: 150 }));
  cart.add(line(2, { supplierId: 2 }));
  cart.add(line(3, { unitPrice: 99.9 }));
  const groups = groupSupplierCart(cart.state);
  expect(groups.map(({ supplierId, lines, total }) => [supplierId, lines.length, total])).toEqual([
    [1, 2, 399.9],
    [2, 1, 100],
  ]);
});

test('what was added while a request was on its way stays, and makes a new one', () => {
  const cart = new SupplierCartController();
  cart.add(line(1));
  cart.add(line(2));
  cart.add(line(3, { supplierId: 2 }));
  // Holds the lines as they were sent, since the controller replaces changed lines and doesn't
  // alter them.
  const [sent] = groupSupplierCart(cart.state);
  const [request, other] = [cart.requestTo(1), cart.requestTo(2)];
  cart.add(line(1, { quantity: 2 }));
  cart.add(line(4));
  // Product 1 stood at 3, of which 1 was sent, so 2 stay; product 2 was sent whole and goes;
  // product 4 wasn't sent and stays.
  cart.clearSupplier(sent!);
  expect(cart.state.map(({ productId, quantity }) => [productId, quantity])).toEqual([
    [1, 2],
    [3, 1],
    [4, 1],
  ]);
  // Supplier 1 gets a new request although lines of it remain, while supplier 2 keeps the same
  // object.
  expect(cart.requestTo(1)).not.toBe(request);
  expect(cart.requestTo(2)).toBe(other);
});
