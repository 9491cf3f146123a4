import { expect, test } from 'vitest';
import { WorkPriceChange, WorkPriceList } from '~/domain/entities/WorkPriceList';
import { canEditPrices, findWork, priceChange, shownPrice, workDetails } from './workPrices';

const listWith = (rows: object[], meta = {}) => WorkPriceList.fromJson(rows, meta);
const rowWith = (row: object) => listWith([{ id: 7, ...row }]).rows[0]!;

test.each([
  ['DİSK', 'Ön disk değişimi'],
  ['DISK', 'Ön disk değişimi'],
  ['ışık', 'IŞIK AYARI'],
  ['  ', 'Ön disk değişimi'],
])('"%s" finds "%s"', (search, name) => {
  expect(findWork([rowWith({ name })], search)).toHaveLength(1);
  expect(findWork([rowWith({ name })], 'triger')).toHaveLength(0);
});

test.each([
  [{ can_see_prices: true, can_edit: true }, true, '1.250 TL'],
  [{ can_see_prices: true, can_edit: false }, false, '1.250 TL'],
  // What is hidden would be written over.
  [{ can_see_prices: false, can_edit: true }, false, '—'],
  [{ can_see_prices: 1 }, false, '—'],
])('with %j', (meta, canEdit, shown) => {
  const list = listWith([{ id: 7, price: 1250 }], meta);
  expect(canEditPrices(list)).toBe(canEdit);
  expect(shownPrice(list, list.rows[0]!)).toBe(shown);
});

test.each([
  [
    { price: '1.250', minutes: ' 45 ' },
    { price: 1250, default_minutes: 45 },
  ],
  [
    { price: '', minutes: '' },
    { price: null, default_minutes: null },
  ],
  [
    { price: '0', minutes: '1' },
    { price: 0, default_minutes: 1 },
  ],
  [{ price: '-5', minutes: '' }, undefined],
  [{ price: '12,345', minutes: '' }, undefined],
  [{ price: '5', minutes: '0' }, undefined],
  [{ price: '5', minutes: '1,5' }, undefined],
])('%j changes a price', (typed, sent) => {
  const change = priceChange(rowWith({}), { ...typed, isSuggested: false });
  expect(change && JSON.parse(JSON.stringify(WorkPriceChange.toJson(change)))).toEqual(sent && { id: 7, ...sent });
});

test("only the platform's work can be hidden", () => {
  const typed = { price: '', minutes: '', isSuggested: false };
  expect(priceChange(rowWith({ is_platform: true }), typed)).toMatchObject({ isHidden: true });
  expect(priceChange(rowWith({}), typed)?.isHidden).toBeUndefined();
});

test('the details of a row', () => {
  expect(workDetails(rowWith({ trade_key: 'mekanik', unit: 'adet', default_minutes: '30', is_hidden: true }))).toBe(
    'mekanik · adet · 30 dk · kendi kaleminiz · önerilerde gizli',
  );
});
