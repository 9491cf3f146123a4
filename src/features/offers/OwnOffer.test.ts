/*
 * Checks how a workshop's own offer is sent when replies get lost, colleagues interfere or the
 * line is slow. The tests send through the providers for quotes and the job pool, and then look at
 * the rows of the simulated world that signIn returns. Changing such a row directly plays the
 * colleague, while network.intercept plays the bad line. openNewRequest prepares the quote tests;
 * the job pool test sets itself up.
 */
import { expect, test } from 'vitest';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { ownPoolOfferProvider } from '~/features/job_pool/ownPoolOfferProvider';
import { ownQuoteOfferProvider } from '~/features/quotes/ownQuoteOfferProvider';
import { tomorrowAt } from '~/features/quotes/quoteOfferFields';
import { signIn } from '~/testing/session';
import { settled } from '~/testing/settled';

/**
 * The first test sends this twice and expects no revision, so the blanks around the note must not
 * make the typed offer differ from the one read back.
 */
const offer: QuoteOfferInput = {
  offerType: 'fixed',
  quotedAmount: 1_250.5,
  durationValue: 3,
  durationUnit: 'hour',
  slotAt: tomorrowAt(9),
  partsIncluded: false,
  note: ' Parça bizden ',
};

async function openNewRequest() {
  const session = await signIn();
  const { container, world, network } = session;
  const quotes = container.read(quoteRequestRepositoryProvider);
  const { id } = (await quotes.list()).items[0]!;
  const row = world.quoteRequests.find((request) => String(request.id) === id)!;
  const own = container.read(ownQuoteOfferProvider(id));
  const read = async () => (await quotes.detail(id)).myOffer;
  /** The offer arrives, but nobody hears of it. */
  const loseReply = async (lost: QuoteOfferInput, seen?: QuoteOffer) => {
    network.intercept = ({ method }) => {
      // Reads must still be answered: send looks up the standing offer first, and would otherwise
      // fail before it had written anything.
      network.deaf = method !== 'GET';
      return undefined;
    };
    await expect(own.send(lost, seen)).rejects.toThrow();
    network.intercept = undefined;
    network.deaf = false;
  };
  return { ...session, quotes, id, row, own, read, loseReply };
}

test('an offer whose reply was lost stands once; what was changed since goes as its revision', async () => {
  const { own, row, loseReply } = await openNewRequest();
  await loseReply(offer);
  await own.send({ ...offer }, undefined);
  expect(row.offer).toMatchObject({ quoted_amount: 1_250.5, revised_count: 0 });

  // The lost 1,200 did arrive and is revision one; the 1,100 after it is revision two. It passes
  // without a seen offer because the sender remembers the 1,200 as its own.
  await loseReply({ ...offer, quotedAmount: 1_200 });
  await own.send({ ...offer, quotedAmount: 1_100, note: 'Yarın biter' }, undefined);
  expect(row.offer).toMatchObject({ quoted_amount: 1_100, note: 'Yarın biter', revised_count: 2 });
});

test('an attempt that did not arrive is repeated with its key, unless it was taken back in between', async () => {
  const { own, network, quotes, id, row, loseReply } = await openNewRequest();
  const keys: (string | null)[] = [];
  // Each write is refused before it reaches the world, and its key is noted.
  network.intercept = ({ method, headers }) => {
    if (method === 'GET') return undefined;
    keys.push(headers.get('Idempotency-Key'));
    return new Response('', { status: 503 });
  };
  for (const quotedAmount of [900, 900, 800]) {
    await expect(own.send({ ...offer, quotedAmount }, undefined)).rejects.toThrow();
  }
  const [first, repeated, changed] = keys;
  expect(first).toMatch(/^mob-/);
  // The second 900 repeats the key of the first, while 800 is another offer and needs a new one.
  expect([repeated === first, changed === first]).toEqual([true, false]);

  // Replaces the refusing intercept, so this offer arrives. After the withdrawal the same words
  // replace a different latest offer, which makes them a new write and not a repetition.
  await loseReply(offer);
  await quotes.withdrawOffer(id);
  await own.send(offer, undefined);
  expect(row.offer?.status).toBe('submitted');
});

test("a colleague's newer offer is written over only by who has seen it", async () => {
  const { own, row, read } = await openNewRequest();
  await own.send(offer, undefined);
  const seen = await read();
  Object.assign(row.offer!, { quoted_amount: 1_000, note: 'Usta ile konuştum' });
  let newer: QuoteOffer | undefined;
  // The first call goes with the offer as first read, the next with what the refusal handed over.
  const send = () =>
    own.send({ ...offer, quotedAmount: 1_200 }, newer ?? seen, (offered) => {
      newer = offered;
    });
  await expect(own.look(seen)).rejects.toThrow('az önce değişti');
  await expect(send()).rejects.toThrow('az önce değişti');
  expect(row.offer).toMatchObject({ quoted_amount: 1_000, revised_count: 0 });
  expect(newer).toMatchObject({ quotedAmount: 1_000, note: 'Usta ile konuştum' });
  // The colleague's 1,000 has now been seen, so 1,200 may replace it, as the first counted
  // revision.
  await send();
  expect(row.offer).toMatchObject({ quoted_amount: 1_200, revised_count: 1 });
});

test('an offer that a colleague has taken back is made again only by who knows of that', async () => {
  const { own, row, read } = await openNewRequest();
  await own.send(offer, undefined);
  let seen = await read();
  row.offer!.status = 'withdrawn';
  const send = () =>
    own.send({ ...offer, quotedAmount: 1_200 }, seen, (newer) => {
      seen = newer;
    });
  // A withdrawn offer passes look, which lets inactive ones through. It is send that refuses,
  // because the seen offer was still active.
  await expect(send()).rejects.toThrow('az önce değişti');
  expect([row.offer!.status, seen?.status]).toEqual(['withdrawn', 'withdrawn']);
  // Now the seen offer is the withdrawn one, so this goes as a new submission and not as a
  // revision.
  await send();
  expect(row.offer).toMatchObject({ status: 'submitted', quoted_amount: 1_200 });
});

test('the price that was sent last is the one that counts, however slow the line', async () => {
  const { own, network, row } = await openNewRequest();
  let isFirst = true;
  network.intercept = async ({ method }) => {
    if (method !== 'GET' && isFirst) {
      // Cleared before the wait, so that just the first write is held up. If the sends did not
      // queue, 1,000 would land first and 1,100 would then replace it.
      isFirst = false;
      await settled();
    }
    return undefined;
  };
  await Promise.all([1_100, 1_000].map((quotedAmount) => own.send({ ...offer, quotedAmount }, undefined)));
  expect(row.offer).toMatchObject({ quoted_amount: 1_000, revised_count: 1 });
});

test('the same holds in the job pool, where an offer says nothing of how long it is valid', async () => {
  const { container, network, world } = await signIn();
  const leadId = world.poolLeads.find(({ status, poster_id }) => status === 'open' && poster_id !== 1)!.id;
  const own = container.read(ownPoolOfferProvider(String(leadId)));
  const typed = { offerType: 'fixed', price: 900, validDays: 7, message: '' };
  // From the offer on, nobody hears anything.
  network.intercept = ({ method }) => {
    // Stays on once set, so reads after the write go unheard too; loseReply turns it off again at
    // the next read.
    network.deaf ||= method !== 'GET';
    return undefined;
  };
  await expect(own.send(typed, undefined)).rejects.toThrow();
  network.deaf = false;
  network.intercept = undefined;
  const row = () => world.poolOffers.find(({ lead_id }) => lead_id === leadId);
  await own.send(typed, undefined);
  expect(row()).toMatchObject({ status: 'submitted', valid_days: 7 });
  // Just the validity differs, 14 days for 7. It must be written even though the offer as read
  // back cannot show that difference.
  await own.send({ ...typed, validDays: 14 }, undefined);
  expect(row()).toMatchObject({ status: 'revised', valid_days: 14 });
});
