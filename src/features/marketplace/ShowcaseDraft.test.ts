import { expect, test } from 'vitest';
import type { JsonObject } from '~/core/utils/json';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { ShowcaseDraft } from './ShowcaseDraft';

const KEYS = [{ key: 'triger', label: 'Triger seti' }];

const known = <T>(value: T) => ({ value, hasValue: true, loading: false, error: undefined });
const loading = { value: undefined, hasValue: false, loading: true, error: undefined };

const PRICES = [
  { service: 'Triger seti', from_try: 4000, to_try: 5000, benchmark_key: 'triger' },
  { service: 'Triger (dizel)', from_try: 6000, benchmark_key: 'triger' },
  { service: 'Boya', from_try: 1200, to_try: 1500 },
];

const profileWith = (json: JsonObject) =>
  MarketplaceProfile.fromJson({ about: 'Eski', service_prices: PRICES, working_hours: { sali: '9-18' }, ...json });

const draftOf = (profile: MarketplaceProfile, keys: Parameters<ShowcaseDraft['load']>[1] = known(KEYS)) => {
  const draft = new ShowcaseDraft();
  draft.load(profile, keys);
  return draft;
};

test('prices of compared services have fields, a second one of the same service a line', () => {
  const draft = draftOf(profileWith({}));
  const { from, to } = draft.benchmark.get('triger')!;
  expect([from.text, to.text]).toEqual(['4000', '5000']);
  expect(draft.otherPrices.text).toBe('Triger (dizel) = 6000\nBoya = 1200-1500');
});

test('stored prices are never lost to a list that can not be had, or has not come yet', () => {
  const profile = profileWith({});
  const early = draftOf(profile, loading);
  expect(early.changesTo(profile, early.read()).servicePrices).toBeUndefined();

  const draft = draftOf(profile, known(undefined));
  draft.otherPrices.text = 'Boya = 1300';
  expect(draft.changesTo(profile, draft.read()).servicePrices).toEqual([
    ...profile.servicePrices.slice(0, 2),
    { service: 'Boya', fromTry: 1300 },
  ]);
});

test('the prices of a profile that comes late are filled in as well', () => {
  const draft = new ShowcaseDraft();
  draft.load(undefined, known(KEYS));
  draft.load(profileWith({}), known(KEYS));
  expect(draft.read().typed.servicePrices).toHaveLength(3);
});

test('a reload and the first save of a new profile leave alone what is typed', () => {
  const draft = draftOf(profileWith({}));
  draft.about.text = 'Yeni';
  draft.load(profileWith({ about: 'Başka' }), known(KEYS));
  expect(draft.about.text).toBe('Yeni');

  const first = new ShowcaseDraft();
  first.load(undefined, known(KEYS));
  first.about.text = 'İlk';
  first.saved(first.read());
  first.about.text = 'İlk cümle';
  first.load(profileWith({ about: 'İlk' }), known(KEYS));
  expect(first.about.text).toBe('İlk cümle');
});

test('what only a colleague has changed stays as it is, and hours are sent once they were touched', () => {
  const draft = draftOf(profileWith({}));
  draft.about.text = 'Yeni';
  draft.block.text = 'C Blok';
  const his = { about: 'Onun sözü', warranty_text: '2 yıl', service_prices: [], address_hint: 'Caminin arkası' };
  const meanwhile = profileWith(his);
  expect(draft.changesTo(meanwhile, draft.read())).toMatchObject({
    about: 'Yeni',
    warrantyText: '2 yıl',
    servicePrices: [],
    workingHours: undefined,
    establishment: { addressBlock: 'C Blok', addressHint: 'Caminin arkası' },
  });
  draft.setDays(draft.state.days.with(0, { closed: false, open: '09:00', close: '18:00' }));
  const typed = draft.read();
  expect(draft.changesTo(meanwhile, typed).workingHours).toMatchObject({ pazartesi: '09:00-18:00', sali: 'kapalı' });
});

test('what is typed back after a save whose reply was lost is sent back too', () => {
  const draft = draftOf(profileWith({}));
  draft.about.text = 'Yeni';
  draft.changesTo(profileWith({}), draft.read());
  draft.about.text = 'Eski';
  expect(draft.changesTo(profileWith({ about: 'Yeni' }), draft.read()).about).toBe('Eski');
});

test('twenty prices can be saved, one more can not; nor a year to come', () => {
  const draft = draftOf(profileWith({ service_prices: [] }));
  const lines = Array.from({ length: 21 }, (_, i) => `İş ${i} = 100`);
  draft.otherPrices.text = lines.slice(1).join('\n');
  expect(draft.problem).toBeUndefined();
  draft.otherPrices.text = lines.join('\n');
  expect(draft.problem).toBe('En çok 20 fiyat satırı yazılabilir (şu an 21).');
  draft.otherPrices.text = '';
  draft.foundedYear.text = '2999';
  expect(draft.problem).toMatch(/^Kuruluş yılı 1900 ile/);
});
