import { expect, test } from 'vitest';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { signIn } from '~/testing/session';
import { settled } from '~/testing/settled';
import { tomorrowAt } from './quoteOfferFields';
import { sendQuoteOffer, unsentQuoteOffer } from './unsentQuoteOffers';

const offer: QuoteOfferInput = {
  offerType: 'fixed',
  quotedAmount: 1_250,
  durationValue: 3,
  durationUnit: 'hour',
  slotAt: tomorrowAt(9),
  partsIncluded: true,
  note: '',
};

async function openNewRequest() {
  const session = await signIn();
  const { container, world } = session;
  const quotes = container.read(quoteRequestRepositoryProvider);
  const { items } = await quotes.list();
  const { id } = items[0]!;
  const row = world.quoteRequests.find((request) => String(request.id) === id)!;
  return { ...session, row, reload: () => quotes.detail(id) };
}

test('an offer whose reply was lost is there to go on with, and reaches the customer once', async () => {
  const { container, network, row, reload } = await openNewRequest();
  const request = await reload();
  network.deaf = true;
  await expect(sendQuoteOffer(container, request, offer)).rejects.toThrow();
  network.deaf = false;
  expect(unsentQuoteOffer(container, request)).toEqual(offer);
  // Who sees the request anew sees the offer that the customer has.
  expect(unsentQuoteOffer(container, await reload())).toBeUndefined();

  await sendQuoteOffer(container, request, { ...offer });
  expect(row.offer).toMatchObject({ quoted_amount: 1_250, revised_count: 0 });
  expect(unsentQuoteOffer(container, request)).toBeUndefined();
});

test('the price that was sent last is the one that the customer gets, however slow the line', async () => {
  const { container, network, row, reload } = await openNewRequest();
  await sendQuoteOffer(container, await reload(), offer);
  const request = await reload();
  let isFirst = true;
  network.intercept = async ({ method }) => {
    if (method === 'PUT' && isFirst) {
      isFirst = false;
      await settled();
    }
    return undefined as unknown as Response;
  };
  const prices = [1_100, 1_000];
  await Promise.all(prices.map((quotedAmount) => sendQuoteOffer(container, request, { ...offer, quotedAmount })));
  expect(row.offer).toMatchObject({ quoted_amount: 1_000, revised_count: 2 });
});
