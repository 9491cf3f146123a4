/*
 * Tests sending a request from the cart against a simulated server: payment, double sends, lost
 * replies, sign-out on the way and refusals. `fillCart` signs in, puts one offer in the cart and
 * hands out `send` with ways to look at what came of it. The tests steer the network between sends
 * and then compare the result, the request's state and the orders made.
 */
import { expect, test } from 'vitest';
import type { AppRouter } from '~/core/router';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { signIn } from '~/testing/session';
import { groupSupplierCart } from './groupSupplierCart';
import { SupplierCartLine } from './SupplierCartLine';
import { sendSupplierRequest } from './sendSupplierRequest';
import { supplierCartProvider } from './supplierCartProvider';
import { partsSearchProvider } from './supplierProviders';

/** Somebody has put the cheapest brake pads on the request list. */
async function fillCart() {
  const { world, backend, network, container } = await signIn('employee');
  // The session must have settled before the search and the cart are used.
  await expect.poll(() => container.read(authControllerProvider).initializing).toBe(false);
  const [part] = await container.read(partsSearchProvider('ÖN FREN BALATASI clio').future);
  const cart = container.read(supplierCartProvider.controller);
  const line = SupplierCartLine.fromOffer(part!.offers[0]!);
  cart.add(line);
  const opened: string[] = [];
  const router = {
    stack: { state: [] },
    // Stands in for the router and just notes where it was sent, so a test can tell which page
    // would have opened.
    push: async (location: string) => void opened.push(location),
  } as unknown as AppRouter;
  const messenger = new SnackMessenger();
  const request = cart.requestTo(line.supplierId);
  // The cart is grouped anew at each call, so a quantity changed between two sends is in the
  // second. With one line in the cart, the first group is the whole of it.
  const send = () => sendSupplierRequest({ container, messenger, router }, groupSupplierCart(cart.state)[0]!);
  const before = world.supplierOrders.length;
  // New orders are expected at the front: with 25 before and 27 now, the first 2 are taken.
  const made = () => world.supplierOrders.slice(0, world.supplierOrders.length - before);
  const sent = () => world.requests.filter(({ method, path }) => method === 'POST' && path === '/api/supplier-orders');
  return { container, backend, network, cart, line, request, send, made, sent, opened };
}

test('a request needs a way to pay, and opens the order that comes of it', async () => {
  const { cart, line, request, send, made, sent, opened } = await fillCart();
  // Entries of an array are evaluated from left to right, so the state and the count are read
  // after the send is over.
  expect([await send(), request.state.paymentMissing, sent().length]).toEqual([false, true, 0]);
  request.choosePayment('card');
  // A note of blanks must not travel: the body expected below has no `note`.
  request.note.text = ' ';
  // Both sends start before either has an answer. The second gives false, and the one body
  // expected below shows that it sent nothing.
  expect(await Promise.all([send(), send()])).toEqual([true, false]);
  const { productId: product_id, supplierId: supplier_id, unitPrice } = line;
  expect(sent().map(({ body }) => body)).toEqual([
    { supplier_id, payment_method: 'card', items: [{ product_id, quantity: 1 }] },
  ]);
  expect(made()).toMatchObject([{ total_try: unitPrice, status: 'submitted' }]);
  // Success empties the cart and opens the new order's page.
  expect([cart.state, opened]).toEqual([[], [`/supplier-orders/${made()[0]?.id}`]]);
});

test('after a lost reply, the same request gives the same order', async () => {
  const { network, request, send, made, sent } = await fillCart();
  request.choosePayment('cash');
  // The reply gets lost, not the request: the server makes the order although the send reports a
  // failure.
  network.deaf = true;
  expect([await send(), request.state.error]).toEqual([false, expect.stringContaining('İnternet bağlantısı yok')]);
  network.deaf = false;
  expect([await send(), made().length]).toEqual([true, 1]);
  // The server can tell a repeat by this key, so both sends must carry the same one; that is why
  // one order came of two requests.
  const [first, second] = sent().map(({ headers }) => headers['idempotency-key']);
  expect(first).toMatch(/^mob-parca-[0-9a-f-]{36}$/);
  expect(second).toBe(first);
});

test('after a lost reply, another request says first that there may be an order', async () => {
  const { network, cart, line, request, send, made } = await fillCart();
  request.choosePayment('cash');
  network.deaf = true;
  await send();
  network.deaf = false;
  // The quantity goes from 1 to 2, so this is no longer a repeat of the request whose reply was
  // lost.
  cart.setQuantity(line.productId, 2);
  // The send is held back with a warning, and the count stays at the 1 order from the lost reply.
  expect([await send(), request.state.error, made().length]).toEqual([
    false,
    expect.stringContaining('az önce gönderilmiş olabilir'),
    1,
  ]);
  // The warning stops the user once. Sending again with nothing changed goes through and makes the
  // second order.
  expect([await send(), made().length]).toEqual([true, 2]);
});

test('an order that arrives after its member has signed out opens no page for the next', async () => {
  const { container, backend, network, request, send, made, opened } = await fillCart();
  request.choosePayment('cash');
  // A placeholder until the promise below is built. Its executor runs at once, so the real
  // `resolve` is in place before any request is held.
  let signedOut = () => {};
  const leaving = new Promise<void>((resolve) => {
    signedOut = resolve;
  });
  // The server makes the order first, and the reply is then kept back until the member has signed
  // out.
  network.intercept = async (order) => {
    const answer = await backend.fetch(order);
    await leaving;
    return answer;
  };
  const sent = send();
  // Signing out must wait until the order exists, or the test would not show a late reply.
  await expect.poll(() => made().length).toBe(1);
  // Requests of the sign-out itself must pass freely, or they would wait for a promise that is
  // resolved after it. The reply already held stays held.
  network.intercept = undefined;
  await container.read(authControllerProvider.controller).logout();
  signedOut();
  // The late reply counts as no success and opens no page, and the cart of the former member is
  // empty.
  expect([await sent, opened]).toEqual([false, []]);
  expect(container.read(supplierCartProvider)).toEqual([]);
});

/**
 * Gives a function and not a response, since the body of a `Response` can be read just once.
 */
const reply = (status: number, body: unknown) => () => Response.json(body, { status });

// Each row has a name, the server's answer and the part of the state to expect. An error on the
// note goes to `noteError` and leaves `error` undefined, while two messages on the lines are
// joined by a line break into one `error`.
test.each<[string, () => Response, object]>([
  [
    'its note',
    reply(422, { errors: { note: ['Plaka yazmayın.'] } }),
    { noteError: 'Plaka yazmayın.', error: undefined },
  ],
  [
    'some lines',
    reply(422, { errors: { items: ['Balata bitti.', 'Disk bitti.'] } }),
    { error: 'Balata bitti.\nDisk bitti.' },
  ],
  ['its moment', reply(409, {}), { error: 'Talep aynı anda güncellendi. Ekranı yenileyip tekrar deneyin.' }],
  [
    'a page in place of JSON',
    () => new Response('<html>'),
    { error: expect.stringContaining('beklenmeyen bir yanıt') },
  ],
])('a request that fails for %s stays on the list', async (_, answer, told) => {
  // The answer is put in place after `fillCart`, whose sign-in and search need the real backend.
  const { network, cart, request, send } = await fillCart();
  request.choosePayment('cash');
  network.intercept = answer;
  expect([await send(), cart.state.length]).toEqual([false, 1]);
  // `sending` has to be false again, or the user could not try once more.
  expect(request.state).toMatchObject({ sending: false, ...told });
});
