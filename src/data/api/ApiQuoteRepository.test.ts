/*
 * Tests the customer's side of quote requests. The first three tests sign in and drive the
 * repository against the session's simulated server, reading its world or replacing its network
 * answers; the rest check drafts, offers, reach and typed fields as plain functions, without a
 * request. What one test changes on the server is reached through the session that it started
 * itself.
 */
import { expect, test } from 'vitest';
import { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { QuoteDraftInput } from '~/domain/entities/customer_quotes/QuoteDraftInput';
import { QuoteOffer, quoteOffersByPrice } from '~/domain/entities/customer_quotes/QuoteOffer';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import {
  normalizeQuotePhone,
  quoteDescriptionProblem,
  quotePlateProblem,
  quoteYearProblem,
} from '~/features/customer_app/quotes/quoteFieldRules';
import { startSession } from '~/testing/session';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiQuoteRepository } from './ApiQuoteRepository';

const quotes = new ApiQuoteRepository();

/**
 * The fixed clientToken makes a second createDraft with this input a repetition and not a new
 * request.
 */
const input: QuoteDraftInput = {
  tradeKey: 'mekanik',
  city: 'İstanbul',
  clientToken: 'form-1',
  description: 'Soğukken motordan takırtı geliyor.',
  savePhoneToAccount: false,
  businessSlugs: [],
};

async function signIn() {
  const session = startSession();
  const { token } = await new ApiCustomerAccountRepository().login('zeynep@example.com', 'ravelo123');
  return { ...session, token };
}

test('a request is drafted once, sent with its photographs, and stands in the workshop’s own list', async () => {
  const { token, world } = await signIn();
  const draft = await quotes.createDraft(token, input);
  expect((await quotes.createDraft(token, input)).summary.id).toBe(draft.summary.id);
  const { id } = draft.summary;
  // Without photographs the draft cannot go out; the loop below uploads exactly the three that are
  // asked for.
  await expect(quotes.publish(token, id)).rejects.toThrow('En az 3 fotoğraf ekle.');
  const photos = [];
  for (const name of ['a', 'b', 'c']) {
    photos.push(await quotes.uploadPhoto(token, id, new File([name], `${name}.jpg`, { type: 'image/jpeg' })));
  }
  // Each file holds its own letter, so 'b' shows that the second id leads to the second file.
  expect(await (await quotes.photo(token, id, photos[1]!)).text()).toBe('b');
  // No video was uploaded: deleting what is not there has to pass as well.
  await quotes.deleteVideo(token, id);
  expect(await quotes.publish(token, id)).toBe('Talebin yayında.');
  expect(world.quoteRequests[0]).toMatchObject({ customer: { name: 'Zeynep Arslan' }, via: 'open' });
  await expect(quotes.updateDraft(token, id, input)).rejects.toMatchObject({ code: 'not_draft' });
});

test('an offer that has changed since it was seen is not accepted', async () => {
  const { token } = await signIn();
  const { offers } = await quotes.detail(token, 1);
  // The copy differs from the offer in its version alone, so the 409 can only be owed to that.
  await expect(quotes.accept(token, 1, { ...offers[0]!, version: 0 })).rejects.toMatchObject({ statusCode: 409 });
  const { value } = await quotes.accept(token, 1, offers[0]!, 'price');
  expect([value.accepted?.offerId, QuoteDetail.trackStep(value)]).toEqual([offers[0]!.id, 2]);
});

test('where there is no such service there is no list; any other failure is one', async () => {
  const { token, network } = await signIn();
  // This code means that the service is switched off and gives undefined; the bare 500 further
  // down has to reach the caller as an error.
  network.intercept = () => Response.json({ code: 'quote_center_disabled' }, { status: 403 });
  expect(await quotes.list(token)).toBeUndefined();
  network.intercept = () => Response.json({}, { status: 500 });
  await expect(quotes.list(token)).rejects.toMatchObject({ statusCode: 500 });
});

test('one workshop is asked without a time limit; an update empties what was emptied', () => {
  const targeted = { ...input, businessSlugs: ['a'], durationMinutes: 60 };
  // The round trip through JSON drops keys that are undefined, so what is checked is what would
  // really be sent.
  const sent = JSON.parse(JSON.stringify(QuoteDraftInput.toJson(targeted)));
  expect(sent).toMatchObject({ mode: 'targeted', business_slugs: ['a'] });
  expect(Object.keys(sent)).not.toContain('duration_minutes');
  expect(QuoteDraftInput.toUpdateJson(targeted)).toMatchObject({
    plate: null,
    duration_minutes: null,
    save_phone_to_account: false,
  });
});

test('a range counts by its upper end; who names no price comes last', () => {
  const offer = (id: number, quoted_amount?: number, quoted_amount_max?: number) =>
    QuoteOffer.fromJson({ id, quoted_amount, quoted_amount_max })!;
  // Offer 3 counts as 300, offers 1 and 4 tie at 500 and keep their given order, and offer 2 has
  // no price.
  const sorted = quoteOffersByPrice([offer(1, 500), offer(2), offer(3, 200, 300), offer(4, 500)]);
  expect(sorted.map(({ id }) => id)).toEqual([3, 1, 4, 2]);
});

test('rules that hold until the server has told its own', () => {
  const usual = QuoteReach.fromJson(undefined);
  expect([QuoteReach.defaultDuration(usual), usual.minPhotos, usual.plateRequired]).toEqual([60, 3, true]);
  const told = QuoteReach.fromJson({
    min_photos: 0,
    duration_minutes: 90,
    duration_options: [{ minutes: 120 }, { minutes: 0 }, 3],
  });
  // Neither the option of 0 minutes nor the bare 3 is usable, which leaves 120; the told 90 is not
  // among the options and gives way to it. A told minimum of 0 photographs is kept, not replaced
  // by the usual 3.
  expect([QuoteReach.defaultDuration(told), told.minPhotos, QuoteReach.allows(told, 60)]).toEqual([120, 0, false]);
});

test('what is typed', () => {
  // Three spellings of one mobile number come out alike. A number beginning with 0212, one with
  // both 90 and 0 in front, and an empty text give undefined.
  expect(
    ['905321234567', '5321234567', '0 (532) 123-45-67', '02121234567', '9005321234567', ''].map(normalizeQuotePhone),
  ).toEqual(['05321234567', '05321234567', '05321234567', undefined, undefined, undefined]);
  expect(
    ['34 abc 123', '34-ÇĞÜ-12', '34 ABC/123', 'ABC', '34 ABCDEFGH 1234'].map(
      (plate) => quotePlateProblem(plate) === undefined,
    ),
  ).toEqual([true, true, false, false, false]);
  // Seen from 2026, the next year is still allowed. An empty year is no problem, while full-width
  // digits do not pass as digits.
  expect(['', '1949', '2027', '２０２０'].map((year) => quoteYearProblem(year, 2026))).toEqual([
    undefined,
    'Model yılı 1950 ile 2027 arasında olmalı.',
    undefined,
    'Model yılını 4 haneyle yaz.',
  ]);
  // Each car is two UTF-16 units but one character: nineteen are 38 units and still too few, and a
  // twentieth character is enough.
  expect([`${'🚗'.repeat(19)}a`, '🚗'.repeat(19)].map((text) => quoteDescriptionProblem(text) === undefined)).toEqual([
    true,
    false,
  ]);
});
