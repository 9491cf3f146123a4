/*
 * Checks both directions of the offer form: reading typed text into an offer or a fault, and
 * filling the form from an existing offer.
 */
import { expect, test } from 'vitest';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { readOffer, type TypedOffer, typedOffer } from './typedOffer';

const PRICE_NEEDED = 'Bu teklif tipinde fiyat zorunludur.';
const RANGE_NEEDED = 'Aralık için alt ve üst fiyat girin (alt < üst).';

/**
 * What the optional fields read as when left blank. toEqual ignores undefined properties, so
 * partsIncluded and taxStatus need not be listed.
 */
const rest = { estimatedDays: undefined, warrantyDays: undefined, validDays: undefined, message: '' };

// A dot groups thousands and a comma starts the decimals, so '1500,50' is 1500.5. Equal ends of a
// range are refused, and '1.5' days reads as nothing.
test.each<[Partial<TypedOffer>, object]>([
  [{}, { fault: PRICE_NEEDED }],
  [{ price: '1.500' }, { offer: { offerType: 'fixed', price: 1_500, ...rest } }],
  [{ price: '1500,50', offerType: 'starting' }, { offer: { offerType: 'starting', price: 1_500.5, ...rest } }],
  [{ price: '900', priceMin: '500', offerType: 'range' }, { fault: RANGE_NEEDED }],
  [{ priceMin: '500', priceMax: '500', offerType: 'range' }, { fault: RANGE_NEEDED }],
  [
    { price: '900', priceMin: '500', priceMax: '1.000', offerType: 'range' },
    { offer: { offerType: 'range', priceMin: 500, priceMax: 1_000, ...rest } },
  ],
  [{ price: '900', offerType: 'onsite_assessment' }, { offer: { offerType: 'onsite_assessment', ...rest } }],
  [
    { price: '900', estimatedDays: ' 2 ', warrantyDays: '1.5', message: '  ' },
    { offer: { offerType: 'fixed', price: 900, ...rest, estimatedDays: 2 } },
  ],
])('%j', (typed, expected) => {
  // Each row is laid over an empty form, whose type is 'fixed'.
  expect(readOffer({ ...typedOffer(), ...typed })).toEqual(expected);
});

test('a revision begins with the whole lira of the former price', () => {
  const offer = JobPoolOffer.tryParse({ id: 1, price: 1_234.56, warranty_days: 90 })!;
  expect(typedOffer(offer)).toMatchObject({
    price: '1235',
    warrantyDays: '90',
    validDays: '',
  });
});
