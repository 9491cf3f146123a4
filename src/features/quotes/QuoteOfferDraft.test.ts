/*
 * Checks what `QuoteOfferDraft` makes of an offer that was already sent: reading it into text
 * fields and back must lose nothing, and parts that the request doesn't allow must fall away.
 */
import { expect, test } from 'vitest';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { QuoteOfferDraft } from './QuoteOfferDraft';
import { tomorrowAt } from './quoteOfferFields';

/**
 * The offer in the server's field names. 12.555 has three decimals, so rounding to two on the way
 * through the text field would show. The slot is reckoned from tomorrow, as a fixed date would
 * pass.
 */
const SENT = {
  id: 1,
  offer_type: 'range',
  quoted_amount: 12.555,
  quoted_amount_max: 1_800.5,
  duration_value: 3,
  duration_unit: 'hour',
  slot_at: tomorrowAt(9).toString(),
  parts_included: true,
  warranty_days: 90,
  note: 'Parça bizden',
  dot_min_year: 2025,
};

/**
 * Both objects go through `tryParse`, and each case overrides only the fields it is about.
 */
const draftOf = (request: object, offer: object) =>
  new QuoteOfferDraft(QuoteRequestDetail.tryParse({ id: 1, ...request })!, QuoteOffer.tryParse({ ...SENT, ...offer }));

// `dot_commitment` has to be set here, or the draft would drop `dotMinYear`.
test('an offer that is opened and closed again stays what it was', () => {
  const { offer, fault } = draftOf({ dot_commitment: 'optional' }, {});
  expect(fault).toBeUndefined();
  expect(offer).toEqual({
    offerType: 'range',
    quotedAmount: 12.555,
    quotedAmountMax: 1_800.5,
    durationValue: 3,
    durationUnit: 'hour',
    slotAt: tomorrowAt(9),
    partsIncluded: true,
    warrantyDays: 90,
    note: 'Parça bizden',
    dotMinYear: 2025,
  });
});

// The first case changes the offer's type, the second the request. Neither request has a
// `dot_commitment`, so the year 2025 in `SENT` has to go in both.
test.each([
  ['to be seen first', {}, { offer_type: 'onsite_assessment' }],
  ['a range where one price is wanted', { price_ask: true }, {}],
])('%s, it becomes a fixed price, without what was only said of tyres', (_, request, sent) => {
  const { offer } = draftOf(request, sent);
  expect(offer).toMatchObject({ offerType: 'fixed', quotedAmountMax: undefined, dotMinYear: undefined });
});
