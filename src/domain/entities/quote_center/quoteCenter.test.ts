/*
 * Pins how the quote center's replies are read, how a request's standing and the workshop's
 * options follow from them, and what an offer must satisfy before it is sent. Many cases go from
 * loose JSON through a tryParse to a plain value, so the reader and the rule behind it are checked
 * together. The rules that depend on time are handed NOW, with AHEAD and PAST on either side of
 * it. Messages from the validation are compared literally, so a reworded text has to be changed
 * here too.
 */
import { expect, test } from 'vitest';
import { QuoteContact } from './QuoteContact';
import { QuoteCustomerBlock } from './QuoteCustomerBlock';
import { QuoteMediaInfo } from './QuoteMediaInfo';
import { QuoteOffer } from './QuoteOffer';
import { QuoteOfferInput } from './QuoteOfferInput';
import { QuoteRequestDetail } from './QuoteRequestDetail';
import { QuoteRequestPage } from './QuoteRequestPage';
import { QuoteRequestSummary } from './QuoteRequestSummary';
import { quoteCodeKey, quoteReferenceFor } from './quoteReference';

/**
 * Already 01:30 on 1 January 2027 in Istanbul (UTC+3), so a rule that took the year from UTC would
 * give 2026 and show up.
 */
const NOW = Temporal.Instant.from('2026-12-31T22:30:00Z');
const AHEAD = '2027-01-01T08:00:00Z';
/**
 * One second before NOW, the smallest step by which a deadline in whole seconds can be over.
 */
const PAST = '2026-12-31T22:29:59Z';

test('a request is read from whatever can be understood of it', () => {
  // Each field tests a fallback. The nested brand beats 'Renault', the missing model comes from
  // vehicle_model, but the nested year 'eski' is present and so hides vehicle_year before it fails
  // as a number.
  const request = QuoteRequestDetail.tryParse({
    id: 42,
    vehicle: { brand: ' Fiat ', year: 'eski' },
    vehicle_brand: 'Renault',
    vehicle_model: 'Egea',
    vehicle_year: 2019,
    photos: [{ id: 7 }, { id: ' ' }, 'a.jpg', { id: 'b' }],
    offers_close_at: '2027-01-01T11:00:00',
    my_deadline_at: 1_700_000_000,
    reported: '1',
    dismissed: 'yes',
    price_ask: 2,
    tender_duration_minutes: ' 120 ',
    dot_commitment: 'REQUIRED',
    trade_details: [{ label: ' Ebat ', value: 205 }, { label: 'Marka' }, 'Yaz'],
    strikes: { no_show: { id: 3 }, against_me: { status: 'final' } },
  });
  // The closing time had no offset and is read as Istanbul time: 11:00 there is 08:00 UTC, which
  // is AHEAD. A bare number is no time. Of the four photos two have a usable id, and the count
  // follows them. 'yes' is no known flag and becomes false, while the number 2 counts as true.
  expect(request).toMatchObject({
    id: '42',
    reference: 'İH-000016',
    vehicle: { brand: 'Fiat', model: 'Egea', year: undefined },
    photos: [{ id: '7' }, { id: 'b' }],
    photoCount: 2,
    offersCloseAt: Temporal.Instant.from(AHEAD),
    myDeadlineAt: undefined,
    reported: true,
    dismissed: false,
    priceAsk: true,
    tenderDurationMinutes: 120,
    dotCommitment: undefined,
    tradeDetails: [['Ebat', '205']],
    strikes: { noShow: { id: '3', status: 'pending', canObject: false }, againstMe: undefined },
  });
  // None of these has a usable id, and reading them must give undefined rather than throw.
  expect([null, [], {}, { id: null }, { id: '  ' }].map(QuoteRequestDetail.tryParse).filter(Boolean)).toEqual([]);
});

test('an offer without amounts is one that the member may not see the amounts of', () => {
  // The presence of the quoted_amount key decides visibility, not its value: null means visible
  // but empty, a missing key means hidden.
  const read = (json: object) => QuoteOffer.tryParse({ id: 1, ...json })!;
  expect(read({ quoted_amount: null })).toMatchObject({ amountVisible: true, quotedAmount: undefined });
  expect(read({ revised: true, duration_value: 2, duration: { unit: 'day' } })).toMatchObject({
    amountVisible: false,
    revisedCount: 1,
    durationValue: 2,
    durationUnit: 'day',
  });
  // Only a real boolean stands in for a missing count here; the text 'true', which flag() would
  // accept, leaves it at 0.
  expect(read({ revised: 'true' }).revisedCount).toBe(0);
});

test('a contact says whom to call', () => {
  // The phone is what makes a contact; a service order and a slot without it are not enough.
  expect(QuoteContact.tryParse({ service_order_id: 5, slot_at: AHEAD })).toBeUndefined();
  expect(QuoteContact.tryParse({ phone: 5325550101, service_order_id: 5 })).toMatchObject({ phone: '5325550101' });
});

// The length is rounded to whole seconds before it is split: 59,500 ms become 60 s and so 1:00,
// not 0:60. Zero means no label, whereas 400 ms still show as 0:00.
test.each([
  [65_400, '1:05'],
  [59_500, '1:00'],
  [400, '0:00'],
  [0, undefined],
])('%i ms are %s', (duration_ms, label) => {
  expect(QuoteMediaInfo.lengthLabel(QuoteMediaInfo.tryParse({ duration_ms })!)).toBe(label);
});

// 100 is 2 × 36 + 28, and 28 is the digit S, hence 2S padded to six places. The long id is 36^12 -
// 1, beyond what a number holds exactly, so it needs BigInt. Zero and text that is no number keep
// their own form after the prefix.
test.each([
  ['1', 'İH-000001'],
  ['100', 'İH-00002S'],
  ['4738381338321616895', 'İH-ZZZZZZZZZZZZ'],
  ['0', 'İH-0'],
  ['abc', 'İH-abc'],
])('the request %s is called %s', (id, reference) => {
  expect(quoteReferenceFor(id)).toBe(reference);
});

// Prefix, case, spaces and missing zeros don't matter. Nothing but zeros is no code, nor are 13
// characters, one more than the longest allowed, nor a letter outside A to Z.
test.each([
  ['İH-00002S', '00002S'],
  ['ih 2s', '00002S'],
  [' 00002s ', '00002S'],
  ['zzzzzzzzzzzz', 'ZZZZZZZZZZZZ'],
  ['İH-0000', undefined],
  ['ih', undefined],
  ['1234567890123', undefined],
  ['2Ş', undefined],
])('"%s" is the code %s', (typed, code) => {
  expect(quoteCodeKey(typed)).toBe(code);
});

test('the next page begins where this one ends, unless the server says otherwise', () => {
  // Ids fall from 100, so 30 rows end at 71 and 2 rows at 99.
  const rows = (n: number) => Array.from({ length: n }, (_, i) => ({ id: 100 - i }));
  const next = (length: number, meta?: object) => QuoteRequestPage.parse({ data: rows(length), meta }).nextBeforeId;
  // Without has_more, 30 rows count as a full page and 29 as the last. An explicit flag beats the
  // length, as with 40 rows and '0', but an empty page has no last id to continue from.
  expect([
    next(30),
    next(29),
    next(0, { has_more: true }),
    next(40, { has_more: '0' }),
    next(2, { has_more: 1 }),
  ]).toEqual(['71', undefined, undefined, undefined, '99']);
  // A cursor that is sent wins even over has_more: false.
  expect(next(2, { has_more: false, next_before_id: 7 })).toBe('7');
  // The row without an id is dropped before the last one is taken, so the cursor is 3.
  expect(QuoteRequestPage.parse({ data: [{ id: 3 }, { id: null }], meta: { has_more: true } }).nextBeforeId).toBe('3');
});

test('blocked customers are read with or without an envelope', () => {
  // The unreadable date costs only its own field; the text and the row without an id are left out
  // entirely.
  const rows = [{ id: 1, quote_request_id: 100, created_at: 'dün' }, 'x', { id: null }];
  const blocks = [{ id: '1', quoteRequestId: '100', createdAt: undefined }];
  expect([rows, { data: rows }, { data: 5 }, null].map(QuoteCustomerBlock.parseList)).toEqual([blocks, blocks, [], []]);
});

// The order of the rules matters more than the single values: a contact beats a rejected offer, a
// standing offer beats a window that has closed, and a rejection reason beats the request's
// cancelled state. A withdrawn offer is fresh again only while the request is still open.
test.each([
  ['fresh', { state: 'new', offers_close_at: AHEAD }],
  ['fresh', {}],
  ['closed', { state: 'new', offers_close_at: PAST }],
  ['offered', { my_offer: { id: 1, status: 'revised' }, offers_close_at: PAST }],
  ['won', { contact: { phone: '1' }, my_offer: { id: 1, status: 'rejected' } }],
  ['lost', { my_offer: { id: 1, status: 'rejected' }, state: 'closed' }],
  ['cancelled', { my_offer: { id: 1, status: 'rejected' }, state: 'cancelled' }],
  ['lost', { my_offer: { id: 1, status: 'rejected', rejected_reason: 'price' }, state: 'cancelled' }],
  ['fresh', { my_offer: { id: 1, status: 'withdrawn' }, open_ended: true, offers_close_at: PAST }],
  ['withdrawn', { my_offer: { id: 1, status: 'withdrawn' } }],
  ['reported', { reported: true, state: 'dismissed' }],
  ['dismissed', { reported: true, dismissed: true, state: 'dismissed' }],
])('%s: %j', (state, json) => {
  expect(QuoteRequestDetail.businessState(QuoteRequestDetail.tryParse({ id: 1, ...json })!, NOW)).toBe(state);
  // A summary carries neither contact nor reported, so those cases can hold only for the detail;
  // in the others both must agree.
  const isRow = !('contact' in json || 'reported' in json);
  if (isRow)
    expect(QuoteRequestSummary.businessState(QuoteRequestSummary.tryParse({ id: 1, ...json })!, NOW)).toBe(state);
});

/**
 * Taken off the object and called bare, so these functions must not rely on `this`.
 */
const { canReviseOffer, canWithdrawOffer, canResubmit, canDismissNow } = QuoteRequestDetail;

// The workshop's own deadline stops a revision but not a withdrawal. Three revisions use up the
// right to revise, and the server's can_revise and can_withdraw override what would be worked out
// here.
test.each([
  ['an offer in time', { my_offer: { id: 1 }, offers_close_at: AHEAD }, [true, true, true, false]],
  [
    'its own time is over',
    { my_offer: { id: 1 }, offers_close_at: AHEAD, my_deadline_at: PAST },
    [false, true, true, false],
  ],
  ['changed three times', { my_offer: { id: 1, revised_count: 3 }, open_ended: true }, [false, true, true, false]],
  [
    'the server knows better',
    { my_offer: { id: 1, can_revise: true, can_withdraw: false } },
    [true, false, true, false],
  ],
  [
    'taken back',
    { my_offer: { id: 1, status: 'withdrawn', revised_count: 2 }, open_ended: true },
    [false, false, true, true],
  ],
  [
    'taken back too often',
    { my_offer: { id: 1, status: 'withdrawn', revised_count: 3 } },
    [false, false, false, false],
  ],
  ['nothing offered', { offers_close_at: AHEAD }, [false, false, true, true]],
])('%s: what can be revised, withdrawn, sent again, passed by', (_, json, expected) => {
  const request = QuoteRequestDetail.tryParse({ id: 1, ...json })!;
  // The order of this list is the order of the four expected values.
  expect([canReviseOffer, canWithdrawOffer, canResubmit, canDismissNow].map((may) => may(request, NOW))).toEqual(
    expected,
  );
});

/**
 * Sits on several limits at once: the highest amount, the earliest slot, and a note of 502
 * characters that is 500 once trimmed. The unchanged offer must pass, which proves these limits
 * inclusive.
 */
const OFFER: QuoteOfferInput = {
  offerType: 'fixed',
  quotedAmount: 99_999_999,
  durationValue: 3,
  durationUnit: 'hour',
  slotAt: NOW.add({ minutes: 30 }),
  partsIncluded: true,
  note: ` ${'a'.repeat(500)} `,
};
const TERMS = { priceAsk: false, now: NOW };
const RANGE = { offerType: 'range', quotedAmount: 500 };

// Each row changes as little as possible from OFFER and TERMS. The ends of a range must differ, so
// 500 to 501 passes and 500 to 500 does not; a price ask allows the previous amount again but
// nothing above it; 720 hours are exactly 30 days, and one second more is too late.
test.each([
  [{}, {}, undefined],
  [{ quotedAmount: 0.5 }, {}, 'Tutar 1 ile 99.999.999 ₺ arasında olmalı.'],
  [{ ...RANGE, quotedAmountMax: 500 }, {}, 'Alt tutar üst tutardan küçük olmalı.'],
  [{ ...RANGE, quotedAmountMax: 501 }, {}, undefined],
  [{ ...RANGE, quotedAmountMax: 501 }, { priceAsk: true }, 'Fiyat sorda tek bir fiyat söyleyin (sabit fiyat).'],
  [{ quotedAmount: 1_500 }, { priceAsk: true, previousAmount: 1_500 }, undefined],
  [
    { quotedAmount: 1_501 },
    { priceAsk: true, previousAmount: 1_500 },
    'Fiyat sorda fiyat yükseltilemez; yalnız indirim yapabilirsiniz.',
  ],
  [{ durationUnit: undefined }, {}, 'Süre birimini seçin (dakika, saat ya da gün).'],
  [{}, { dotCommitment: 'required' as const }, 'Yeni lastikte en eski üretim yılını (DOT) girin.'],
  // In Istanbul the new year has begun.
  [{ dotMinYear: 2027 }, { dotCommitment: 'optional' as const }, undefined],
  [{ dotMinYear: 2028 }, { dotCommitment: 'optional' as const }, 'Üretim yılı 2000 ile 2027 arasında olmalı.'],
  [{ slotAt: NOW.add({ minutes: 29 }) }, {}, 'İlk uygun saat en erken 30 dakika sonrası olabilir.'],
  [{ slotAt: NOW.add({ hours: 720 }) }, {}, undefined],
  [{ slotAt: NOW.add({ hours: 720, seconds: 1 }) }, {}, 'İlk uygun saat en geç 30 gün sonrası olabilir.'],
  [{ note: 'a'.repeat(501) }, {}, 'Not en çok 500 karakter olabilir.'],
])('the offer with %j under %j: %s', (changes, terms, fault) => {
  expect(QuoteOfferInput.validate({ ...OFFER, ...changes }, { ...TERMS, ...terms })).toBe(fault);
});

test('an offer is sent without what its type has no use for', () => {
  // A fixed price drops the upper amount, a unit without a duration goes too, and a blank note is
  // not sent.
  const typed = { ...OFFER, quotedAmount: 1_500.5, quotedAmountMax: 2_000, durationValue: undefined, note: ' ' };
  // Compared as text, so the order of the keys and the +00:00 form of the time are fixed as well.
  expect(JSON.stringify(QuoteOfferInput.toJson(typed))).toBe(
    '{"offer_type":"fixed","quoted_amount":1500.5,"slot_at":"2026-12-31T23:00:00+00:00","parts_included":true}',
  );
});
