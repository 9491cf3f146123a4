/*
 * Runs card calls through the repository against the backend that signIn sets up, then looks at
 * results, at the bodies kept in world.requests, or at the error that comes out. Where a reply has
 * to be odd, network.intercept supplies it; returning undefined there lets the request through to
 * the backend. The tests on binding and on credits change stored cards and batches, so their steps
 * build on one another and cannot be reordered.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { FormatError, StateError } from '~/core/utils/errors';
import { CardCode } from '~/domain/entities/CardCode';
import { VehicleCard } from '~/domain/entities/VehicleCard';
import { signIn } from '~/testing/session';
import { ApiCardRepository } from './ApiCardRepository';

const cards = new ApiCardRepository();
const BLANK = 'RN-0001-0020';
const WITHOUT_CARD = '20';

// Text without a slash is just trimmed, so "?" and "#" stay in it. With slashes, the query and
// fragment go first and the last segment that is not blank counts, which is why the slash in
// "?k=a/b" does no harm. "//" has no such segment and is kept as it is.
test.each([
  [' rn-0001-0042 ', 'rn-0001-0042'],
  ['RN?1#2', 'RN?1#2'],
  ['https://ravelo.example/kart/RN-0001-0042/?k=a/b#c', 'RN-0001-0042'],
  ['x/ RN 42 /', 'RN 42'],
  [' // ', '//'],
  ['', ''],
])('"%s" is the card "%s"', (typed, code) => {
  expect(CardCode.normalize(typed)).toBe(code);
});

test('a blank card is bound to one vehicle, replaced and revoked', async () => {
  const { world } = await signIn();
  expect(VehicleCard.isUnassigned(await cards.lookup(`https://ravelo.example/kart/${BLANK}`))).toBe(true);
  const { card, share } = await cards.activate(BLANK, WITHOUT_CARD);
  // The vehicle goes in as the text '20' and is sent as the number 20.
  expect(world.requests.at(-1)!.body).toStrictEqual({ code: BLANK, vehicle_id: 20 });
  expect([card.serial, share.canMessage]).toEqual([BLANK, true]);
  // The card is bound to vehicle 20 by now, so a second vehicle is refused in the server's own
  // words.
  await expect(cards.activate(BLANK, '21')).rejects.toEqual(new StateError('Bu kart boş değil. Başka bir kart alın.'));

  const next = await cards.reissue(card.id, 'RN-0001-0021');
  // What reissue returns has to equal what a fresh read gives, as screens may show either.
  expect(await cards.vehicleCard(WITHOUT_CARD)).toEqual(next);
  await cards.revoke(WITHOUT_CARD, next.card.id, 'lost');
  expect(world.requests.at(-1)!.body).toStrictEqual({ reason: 'lost' });
  // No card reads as undefined, and revoke itself relies on that when it checks whether it took
  // effect.
  expect(await cards.vehicleCard(WITHOUT_CARD)).toBeUndefined();
});

const CLOSED = 'Bakım kartı programı şu an kapalı.';

// A status from the known refusals becomes a StateError only if the body has words to show; 409
// with {} stays an HttpError. In the 422 row the field's "Boş." wins over the general "Hatalı.". A
// 500 is explained just for the closed programme, whose blank message gives way to the fixed
// sentence.
test.each([
  ['a refusal', 409, { message: 'Kart dolu.' }, new StateError('Kart dolu.')],
  ['a card that nobody knows', 404, { message: 'Kart yok.' }, new StateError('Kart yok.')],
  ['a closed programme', 500, { code: 'card_program_unavailable', message: '' }, new StateError(CLOSED)],
  ['a refusal without words', 409, {}, expect.any(HttpError)],
  ['a refused field', 422, { message: 'Hatalı.', errors: { code: ['Boş.'] } }, new StateError('Boş.')],
  ['a broken server', 500, { message: 'Server Error' }, expect.any(HttpError)],
])('%s', async (_, status, body, error) => {
  const { network } = await signIn();
  network.intercept = () => Response.json(body, { status });
  await expect(cards.lookup(BLANK)).rejects.toEqual(error);
  // vehicleCard does not translate errors, so the same replies reach its caller as HttpError.
  await expect(cards.vehicleCard('1')).rejects.toBeInstanceOf(HttpError);
});

test('an order of cards uses up credits, and their arrival fills the counter', async () => {
  await signIn();
  const before = await cards.getCredits();
  await cards.requestShipment(25, before.defaultShipping);
  const onItsWay = before.batches.find(({ status }) => status === 'shipped')!;
  await cards.markReceived(onItsWay.id);
  // The 25 ordered cards leave the balance at once and are pending, while the received batch moves
  // into the unassigned cards and adds nothing to pendingQuantity.
  expect(await cards.getCredits()).toMatchObject({
    balance: before.balance - 25,
    pendingQuantity: 25,
    unassignedCards: before.unassignedCards + onItsWay.quantity,
  });
});

test.each([
  ['has arrived', true],
  ['was swallowed on its way', false],
])('with an empty reply, an order of cards is looked for: it %s', async (_, arrives) => {
  const { network, backend } = await signIn();
  const { defaultShipping } = await cards.getCredits();
  // The same once more is another one.
  await cards.requestShipment(25, defaultShipping);
  // Reads pass, so the batches can be compared before and after. The order gets an empty reply in
  // both cases and reaches the backend only if it is to arrive.
  network.intercept = async (request) => {
    if (request.method === 'GET') return undefined;
    if (arrives) await backend.fetch(request);
    return new Response('');
  };
  const order = cards.requestShipment(25, defaultShipping);
  // An earlier batch of 25 exists already. Were it taken for this order, the swallowed one would
  // wrongly pass as done.
  await (arrives ? order : expect(order).rejects.toBeInstanceOf(FormatError));
});

test('a reply without a record reads as a blank one, a sign-in page of the network as an error', async () => {
  const { network } = await signIn();
  // The link alone is enough for an activation; the card then gets blank values instead of
  // failing.
  network.intercept = () => Response.json({ data: { public_url: 'https://ravelo.example/kart/1' } });
  expect(await cards.activate(BLANK, '20')).toMatchObject({
    card: { serial: '', status: 'unassigned' },
    share: { publicUrl: 'https://ravelo.example/kart/1' },
  });
  network.intercept = () => Response.json({});
  expect(await cards.getCredits()).toMatchObject({ balance: 0, minPerShipment: 25, maxPerShipment: 100, batches: [] });
  // A page of HTML is no JSON object, so it must fail and not turn into a blank card as {} would.
  network.intercept = () => new Response('<!doctype html>');
  await expect(cards.activate(BLANK, '20')).rejects.toBeInstanceOf(FormatError);
});
