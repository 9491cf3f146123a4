import { expect, test } from 'vitest';
import { PartGroup } from '~/domain/entities/PartGroup';
import { bestOfferText, comparisonText, partsPrice, priceRangeText } from './supplierTexts';

const part = (...prices: number[]) =>
  PartGroup.fromJson({
    offers: prices.map((price_try) => ({
      price_try,
      supplier_name: `Usta ${price_try}`,
      distance_km: 2.5,
      stock_qty: 1,
    })),
  });

test.each([
  [part(450), undefined, undefined],
  [part(450, 450), 'En uygun: 450 TL — Usta 450 · 2,5 km', '2 parçacıda aynı fiyat: 450 TL'],
  [part(520, 400, 450.5), 'En uygun: 400 TL — Usta 400 · 2,5 km', '3 parçacıda 400 TL – 520 TL'],
])('the offers for a part are compared', (group, best, range) => {
  expect([bestOfferText(group), priceRangeText(group)]).toEqual([best, range]);
});

test('elsewhere it may be cheaper, or gone', () => {
  const { offers } = PartGroup.fromJson({
    offers: [
      { supplier_name: 'Uzak', price_try: 1250.5, distance_km: '12' },
      { supplier_name: 'Yakın', price_try: 980, proximity: 'same_city', stock_qty: 3 },
    ],
  });
  expect(comparisonText(offers)).toBe(
    'Bu parça diğer parçacılarda: Yakın 980 TL (Aynı il), Uzak 1.250,50 TL (12 km, stokta yok)',
  );
  expect(comparisonText([])).toBeUndefined();
  expect(partsPrice(1_234_567)).toBe('1.234.567 TL');
});
