/*
 * Tests the workshop's side of quote requests through the repository, against a simulated server
 * whose rows the tests can read and change. Most tests sign in as some role, pick a seeded request
 * by its properties and follow it through offers, strikes, blocks or reports. Changes made
 * directly to the world take effect on the next call. The last two tests replace the network's
 * answer, to see how refusals and foreign pages come through.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { FormatError, StateError } from '~/core/utils/errors';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { QuoteRequestSummary } from '~/domain/entities/quote_center/QuoteRequestSummary';
import { quoteReferenceFor } from '~/domain/entities/quote_center/quoteReference';
import type { QuoteTab } from '~/domain/enums/QuoteTab';
import { signIn } from '~/testing/session';
import type { QuoteRequestRow } from '../../../backend/seeds/quoteRequests';
import { ApiQuoteRequestRepository } from './ApiQuoteRequestRepository';

const quotes = new ApiQuoteRequestRepository();

/**
 * A complete offer in which only the price has to be chosen. The slot is counted from the moment
 * of the call, so two calls at the same price still differ in content.
 */
const offer = (quotedAmount: number, more: Partial<QuoteOfferInput> = {}): QuoteOfferInput => ({
  offerType: 'fixed',
  quotedAmount,
  durationValue: 3,
  durationUnit: 'hour',
  slotAt: Temporal.Now.instant().add({ hours: 20 }),
  partsIncluded: true,
  note: '',
  ...more,
});

/** The demo workshop, and the id of its newest request that is like this. */
async function start(as: Parameters<typeof signIn>[0], isLike: (request: QuoteRequestRow) => unknown) {
  const session = await signIn(as);
  // If no seeded request fits, reading the id throws, and the test ends here rather than at a
  // misleading later step.
  return { ...session, id: String(session.world.quoteRequests.find(isLike)!.id) };
}

/**
 * Leaves out requests with price_ask, because a price may not be raised there and the test of
 * three changes does raise it.
 */
const unanswered = ({ offer, via, price_ask }: QuoteRequestRow) => !offer && via === 'open' && !price_ask;

test('the inbox is parted by what became of a request, and read page by page', async () => {
  const { world } = await signIn();
  const states = async (tab: QuoteTab) => {
    const { items } = await quotes.list({ tab });
    const now = Temporal.Now.instant();
    // A set in sorted order: what counts is which states occur in a tab, not how often or in which
    // order.
    return [...new Set(items.map((request) => QuoteRequestSummary.businessState(request, now)))].sort();
  };
  expect(await states('newRequests')).toEqual(['fresh']);
  expect(await states('offered')).toEqual(['offered']);
  expect(await states('won')).toEqual(['won']);
  expect(await states('closed')).toEqual(['cancelled', 'closed', 'dismissed', 'expired', 'lost']);
  // The summary's number and the inbox are counted separately by the server and have to agree.
  expect(await quotes.newCount()).toBe((await quotes.list()).items.length);

  const first = await quotes.list({ tab: 'closed' });
  // A page names the id before which the next one begins; the last page names none.
  const second = await quotes.list({ tab: 'closed', beforeId: first.nextBeforeId });
  expect([first.items.length, second.nextBeforeId]).toEqual([30, undefined]);
  const ids = [...first.items, ...second.items].map(({ id }) => Number(id));
  // Ids must fall from the first page to the end of the second, with none twice, so nothing is
  // repeated where the pages meet.
  expect(ids).toEqual([...new Set(ids)].sort((a, b) => b - a));

  const { id } = world.quoteRequests[12]!;
  // The reference is written with a blank in place of '-0000' and still has to find its one
  // request.
  const found = await quotes.list({ code: quoteReferenceFor(String(id)).replace('-0000', ' ') });
  expect(found.items).toMatchObject([{ id: String(id) }]);
});

test('an offer is sent once, changed three times at most, and taken back', async () => {
  const { id, world, network } = await start('manager', unanswered);
  // While the network is deaf the request does reach the server, but the caller sees a failure and
  // cannot know that the offer was taken.
  network.deaf = true;
  await expect(quotes.submitOffer(id, offer(900), 'mob-1')).rejects.toBeInstanceOf(HttpError);
  network.deaf = false;
  // The slot came from the clock, so the repetition takes it from what the server received. Only
  // the same content under the same key counts as the same offer.
  const lost = world.requests.at(-1)!.body as { slot_at: string };
  const repeated = offer(900, { slotAt: Temporal.Instant.from(lost.slot_at) });
  await quotes.submitOffer(id, repeated, 'mob-1');
  expect((await quotes.detail(id)).myOffer).toMatchObject({ status: 'submitted', quotedAmount: 900, revisedCount: 0 });
  // The old key with another price is refused for its content; a new key is refused because an
  // offer already stands.
  await expect(quotes.submitOffer(id, offer(800), 'mob-1')).rejects.toThrow('farklı bilgilerle');
  await expect(quotes.submitOffer(id, offer(800), 'mob-2')).rejects.toThrow('zaten teklif verdiniz');

  await quotes.uploadOfferMedia(id, new Blob(['a']), 'teklif-notu.m4a');
  // The price goes 900, 850, 950, 800, which uses up all three changes. The discount is shown from
  // the first price of 900, not from the 950 just before.
  for (const price of [850, 950, 800]) await quotes.reviseOffer(id, offer(price), `mob-${price}`);
  const { myOffer } = await quotes.detail(id);
  expect(myOffer).toMatchObject({ quotedAmount: 800, discountedFrom: 900, canRevise: false, media: { kind: 'voice' } });
  await expect(quotes.reviseOffer(id, offer(700), 'mob-700')).rejects.toThrow('Düzenleme hakkınız doldu');

  await quotes.withdrawOffer(id);
  await expect(quotes.withdrawOffer(id)).rejects.toThrow('değiştirilebilecek bir teklifiniz yok');
  // Withdrawing does not clear the way for a second offer, not even under a new key.
  await expect(quotes.submitOffer(id, offer(700), 'mob-3')).rejects.toThrow('yeniden teklif veremezsiniz');
});

test('a single price may only go down, and tyres need their year', async () => {
  const { id, world } = await start('owner', ({ offer, price_ask }) => price_ask && !offer);
  await quotes.submitOffer(id, offer(1_500), 'mob-1');
  await expect(quotes.reviseOffer(id, offer(1_600), 'mob-2')).rejects.toThrow('Fiyat yükseltilemez');
  await quotes.reviseOffer(id, offer(1_400), 'mob-3');
  // For this request the oldest year of production is part of the offer: without dotMinYear it is
  // refused, with it the same price passes.
  const tyres = String(world.quoteRequests.find(({ dot_commitment }) => dot_commitment)!.id);
  await expect(quotes.submitOffer(tyres, offer(9_000), 'mob-4')).rejects.toThrow('en eski üretim yılını');
  await quotes.submitOffer(tyres, offer(9_000, { dotMinYear: 2025 }), 'mob-5');
});

test('time that ran out, and a right that is missing, end in a refusal', async () => {
  const { id, world } = await start('owner', ({ my_deadline_at }) => my_deadline_at);
  expect(await quotes.detail(id)).toMatchObject({ canOffer: false, deadlinePassed: true });
  await expect(quotes.submitOffer(id, offer(900), 'mob-1')).rejects.toThrow('Size ayrılan teklif süresi doldu.');
  const { permissions } = world.memberships[0]!;
  // Only the one right is taken away. The offer itself stays visible, its amount does not, and
  // withdrawing is refused too.
  world.memberships[0]!.permissions = (permissions as string[]).filter((key) => key !== 'amounts.view');
  const offered = String(world.quoteRequests.find((row) => row.offer)!.id);
  expect((await quotes.detail(offered)).myOffer).toMatchObject({ amountVisible: false, quotedAmount: undefined });
  await expect(quotes.withdrawOffer(offered)).rejects.toThrow('tutarları görme yetkisi');
  world.businesses[0]!.platform_capabilities = {};
  await expect(quotes.list()).rejects.toEqual(new StateError('Teklif talepleri şu an kullanılamıyor.'));
});

test('nobody waits for the customer of an appointment that is off', async () => {
  const { id, world } = await start('owner', ({ appointment_id }) => appointment_id === 1);
  const waitsUntil = async () => (await quotes.detail(id)).strikes?.noShowAvailableAt;
  expect(await waitsUntil()).toBeDefined();
  // The same read is made before and after, so the cancelled appointment is the only thing that
  // can have removed the time.
  world.appointmentRequests.find((row) => row.id === 1)!.slot_state = 'cancelled';
  expect(await waitsUntil()).toBeUndefined();
});

test('what a customer sent comes as pictures and a film, and a refusal in words', async () => {
  const { id } = await start('owner', ({ has_video }) => has_video);
  const { photos } = await quotes.detail(id);
  const picture = await quotes.photoBytes(id, photos[0]!.id, true);
  // The picture is an SVG and therefore text, which lets the test search the preview for the
  // number plate.
  expect([picture.type, await picture.text()]).toEqual(['image/svg+xml', expect.not.stringContaining('34 MCD 482')]);
  expect((await quotes.videoBytes(id)).type).toBe('video/webm');
  // The server's own sentence about the photograph wins over the usual one for a 404, which speaks
  // of the request.
  await expect(quotes.photoBytes(id, '99', false)).rejects.toEqual(new StateError('Fotoğraf bulunamadı.'));
});

test('who was not served, or did not come, is told on once', async () => {
  const { id, world } = await start('owner', ({ against_me }) => against_me);
  const { strikes, contact } = await quotes.detail(id);
  expect([contact?.phone, strikes?.canReportNoShow]).toEqual([expect.stringMatching(/^05/), true]);
  // Eight characters, where at least ten are asked for.
  await expect(quotes.objectStrike(id, strikes!.againstMe!.id, 'Açıktık.')).rejects.toThrow('en az 10 karakter');
  expect(await quotes.objectStrike(id, strikes!.againstMe!.id, 'O gün 19.00’a kadar açıktık.')).toContain('İtirazınız');
  expect(await quotes.reportNoShow(id)).toContain('Bildiriminiz kaydedildi.');
  // A note that was not given leaves no key in the body, not even one that holds null.
  expect(world.requests.at(-1)!.body).toStrictEqual({});
  await expect(quotes.reportNoShow(id, 'Gelmedi')).rejects.toThrow('zaten bildirdiniz');
  expect((await quotes.detail(id)).strikes).toMatchObject({ canReportNoShow: false, againstMe: { canObject: false } });
});

test('a blocked customer is gone until the block is lifted, and so is what was reported', async () => {
  const { id } = await start('owner', unanswered);
  const isListed = async () => (await quotes.list()).items.some((request) => request.id === id);
  await quotes.blockCustomer(id);
  expect(await isListed()).toBe(false);
  // Unblocking goes by the block's own id, which has to be looked up by the request it was made
  // from.
  const block = (await quotes.customerBlocks()).find(({ quoteRequestId }) => quoteRequestId === id)!;
  await quotes.unblockCustomer(block.id);
  expect(await isListed()).toBe(true);
  expect(await quotes.report(id, 'fake')).toEqual({ reported: true, hidden: false });
  // A repeated report is no error, but it is not counted as a new one.
  expect(await quotes.report(id, 'fake')).toEqual({ reported: false, hidden: false });
  await quotes.dismiss(id, 'busy');
  expect(await isListed()).toBe(false);
});

const NOT_ACCEPTED = 'İstek kabul edilmedi. Bilgileri kontrol edip tekrar deneyin.';

// A field's message goes before the general one, and database text or blanks are passed over for a
// usual sentence. For 429 the server's words are ignored altogether, and a 500 is not put into
// words at all.
test.each([
  [422, { message: 'Genel.', errors: { note: ['Not uzun.'] } }, 'Not uzun.'],
  [422, { message: 'SQLSTATE[23000]' }, NOT_ACCEPTED],
  [400, '', NOT_ACCEPTED],
  [403, { message: ' ' }, 'Bu işlem için yetkiniz yok.'],
  [404, '', 'Talep bulunamadı; süresi dolmuş ya da kaldırılmış olabilir.'],
  [409, {}, 'Bu istek başka bir içerikle zaten gönderildi. Ekranı yenileyip tekrar deneyin.'],
  [429, { message: 'Dur.' }, 'Çok fazla deneme yaptınız. Birkaç dakika sonra tekrar deneyin.'],
  [500, { message: 'Dur.' }, undefined],
])('a refusal %i %j: %s', async (status, body, sentence) => {
  const { network } = await signIn();
  network.intercept = () => new Response(body && JSON.stringify(body), { status });
  const refused = quotes.detail('1');
  // A row without a sentence expects the plain HttpError to come through.
  await expect(refused).rejects.toEqual(sentence ? new StateError(sentence) : expect.any(HttpError));
});

test('a page in place of an answer is neither a success nor an empty inbox', async () => {
  const { network } = await signIn();
  // A Response has status 200 unless told otherwise, so only its content shows that this is no
  // answer from the server.
  network.intercept = () => new Response('\n<!doctype html><title>Otel Wi-Fi</title>');
  await expect(quotes.withdrawOffer('1')).rejects.toBeInstanceOf(FormatError);
  await expect(quotes.list()).rejects.toBeInstanceOf(FormatError);
});
