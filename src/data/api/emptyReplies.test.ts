/*
 * Gives writes a good reply with nothing in it, once where the server has done nothing and once
 * where it has carried the write out. The interceptor in `written` puts the empty reply in place
 * of the real one for whatever is not a GET, while reads still get through. As both replies look
 * the same, only what is read from the server can tell the two cases apart.
 */
import { expect, test } from 'vitest';
import { isRefusal } from '~/core/data/outcome';
import { startSession } from '~/testing/session';
import { writes as application } from '~/testing/writes/businessApplication';
import { writes as customerQuotes } from '~/testing/writes/customerQuotes';
import { writes as jobPool } from '~/testing/writes/jobPool';
import { writes as orders } from '~/testing/writes/orders';
import { writes as parts } from '~/testing/writes/parts';
import { writes as quotes } from '~/testing/writes/quoteRequests';
import { writes as reviews } from '~/testing/writes/reviews';
import type { Write } from '~/testing/writes/Writes';
import { writes as tools } from '~/testing/writes/workTools';
import { ApiCustomerSettingsRepository } from './ApiCustomerSettingsRepository';

/** What somebody hears whose write gets a good reply with nothing in it. */
async function written(write: Write, isDone: boolean) {
  const { world, network, backend, client } = startSession({ as: 'owner', customer: 1 });
  await client.loadToken();
  network.intercept = async (request) => {
    if (request.method === 'GET') return undefined;
    // With `isDone` the backend carries the write out and its own reply is dropped. Otherwise the
    // request ends here, and the world stays as it was.
    if (isDone) await backend.fetch(request);
    return new Response('');
  };
  return write(world).then(
    () => 'done',
    (error) => (isRefusal(error) ? 'refused' : 'unknown'),
  );
}

const settleDebt: Write = async (world) =>
  (await orders.edits!['CollectionsRepository.updateCollection']!.open(world))({ collectionStatus: 'collected' });

test.each([
  ['a part request', parts.takes?.['PartRequestsRepository.create'], 'done'],
  ["an offer on a customer's request", quotes.creates?.['QuoteRequestRepository.submitOffer'], 'done'],
  ['a changed offer', quotes.creates?.['QuoteRequestRepository.reviseOffer'], 'done'],
  ['an order template', tools.takes?.['WorkToolsRepository.saveOrderTemplate'], 'done'],
  ['an offer in the pool', jobPool.takes?.['JobPoolRepository.submitOffer'], 'done'],
  ["a customer's request for quotes", customerQuotes.takes?.['QuoteRepository.publish'], 'done'],
  ['an application for a workshop account', application.creates?.['BusinessApplicationRepository.submit'], 'done'],
  ['an answer to a review', reviews.sets?.['ReviewRepository.reply'], 'done'],
  ['a settled debt', settleDebt, 'done'],
  ['a payment link', orders.takes?.['PaymentLinkRepository.createPaymentLink'], 'done'],
  ['an order of parts', parts.creates?.['SupplierRepository.createOrder'], 'unknown'],
])('%s is not said to be there without a proof', async (_, write, onceItIsThere) => {
  // Each of the two runs has a session of its own, so the first leaves nothing behind for the
  // second to find. An order of parts has to give 'unknown' twice: even one that went through is
  // not claimed.
  expect([await written(write!, false), await written(write!, true)]).toEqual(['unknown', onceItIsThere]);
});

test('nobody is given a copy of their data that says nothing', async () => {
  const { network } = startSession();
  network.intercept = () => new Response('');
  // An empty body has to fail here, or somebody would keep an export without content as their
  // data.
  await expect(new ApiCustomerSettingsRepository().export('token', 'ravelo123')).rejects.toThrow();
});
