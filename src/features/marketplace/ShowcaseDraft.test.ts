import { expect, test } from 'vitest';
import type { JsonObject } from '~/core/utils/json';
import { ApiMarketplaceRepository } from '~/data/api/ApiMarketplaceRepository';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { signIn } from '~/testing/session';
import type { World } from '../../../backend/world';
import { ShowcaseDraft } from './ShowcaseDraft';

const marketplace = new ApiMarketplaceRepository();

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

const draftOf = (profile: MarketplaceProfile | undefined, keys: Parameters<ShowcaseDraft['load']>[1] = known(KEYS)) => {
  const draft = new ShowcaseDraft();
  draft.load(profile, keys);
  return draft;
};

test('prices of compared services have fields, a second one of the same service a line', () => {
  const draft = draftOf(profileWith({}));
  const { from, to } = draft.prices.compared.get('triger')!;
  expect([from.text, to.text]).toEqual(['4000', '5000']);
  expect(draft.prices.others.text).toBe('Triger (dizel) = 6000\nBoya = 1200-1500');
});

const prices = ({ showcase }: World) =>
  showcase.service_prices.map(({ service, from_try, benchmark_key }) =>
    [service, from_try, benchmark_key].filter(Boolean).join(' '),
  );

/** What the last save has sent. */
const sent = ({ requests }: World) => requests.findLast(({ method }) => method === 'PUT')?.body;

test('stored prices are never lost to a list that can not be had, or has not come yet', async () => {
  const { world } = await signIn();
  const profile = await marketplace.getProfile();
  await draftOf(profile, loading).save(marketplace);
  expect(sent(world)).not.toHaveProperty('service_prices');

  const draft = draftOf(profile, known(undefined));
  draft.prices.others.text = 'Boya = 1300';
  await draft.save(marketplace);
  expect(prices(world)).toEqual(['Yağ ve filtre 1850 yag_filtre', 'Ön fren balatası 1400 on_balata', 'Boya 1300']);
});

test('the first profile that arrives leaves alone what was typed, and fills in the rest', () => {
  const draft = new ShowcaseDraft();
  draft.load(undefined, known(KEYS));
  draft.about.text = 'Yeni';
  draft.prices.others.text = 'Rot = 700';
  draft.prices.compared.get('triger')!.from.text = '4.500';
  draft.change({ services: ['Fren'], freeInspection: true });
  draft.load(profileWith({ warranty_text: '2 yıl', services: ['Motor'] }), known(KEYS));
  expect([draft.about.text, draft.warranty.text]).toEqual(['Yeni', '2 yıl']);
  expect(draft.prices.others.text).toBe('Rot = 700\nTriger (dizel) = 6000\nBoya = 1200-1500');
  expect(draft.prices.compared.get('triger')!.from.text).toBe('4.500');
  expect(draft.state).toMatchObject({ services: ['Fren', 'Motor'], freeInspection: true });
});

test('a reload leaves the form alone; after a save it shows what colleagues have changed, but for what is typed', async () => {
  const { world, network } = await signIn();
  const draft = draftOf(await marketplace.getProfile());
  world.showcase.about = 'Onun sözü';
  draft.load(await marketplace.getProfile(), known(KEYS));
  expect(draft.about.text).toMatch(/^1998/);

  draft.warranty.text = '2 yıl';
  network.intercept = ({ method }) => {
    if (method === 'PUT') draft.hint.text = 'Caminin ';
    return undefined;
  };
  await draft.save(marketplace);
  expect([draft.about.text, draft.hint.text]).toEqual(['Onun sözü', 'Caminin ']);
  expect(world.showcase).toMatchObject({ about: 'Onun sözü', warranty_text: '2 yıl', address_hint: null });
});

test('what two members add to the lists, change there and take out comes together', async () => {
  const { world } = await signIn();
  const draft = draftOf(await marketplace.getProfile(), known(world.priceKeys));
  draft.change({ services: [...draft.state.services.slice(1), 'Klima'], vehicleTypes: ['binek', 'ticari'] });
  draft.brands.text += ', Ford';
  draft.prices.others.text += '\nBoya = 1.200\nBalans = 12.5';
  draft.prices.compared.get('triger')!.from.text = '4000';

  const { showcase } = world;
  showcase.services.push('Egzoz');
  showcase.vehicle_types.push('motosiklet');
  showcase.brands_served = ['Renault', 'Fiat', 'Opel'];
  const [oil, , alignment] = showcase.service_prices;
  showcase.service_prices = [{ ...oil, from_try: 2000 }, alignment!, { service: 'Far ayarı', from_try: 300 }];

  expect(await draft.save(marketplace)).toMatchObject({ unreadPrices: 1 });
  expect(showcase).toMatchObject({
    services: ['Fren ve balata', 'Motor mekaniği', 'Alt takım', 'Klima', 'Egzoz'],
    vehicle_types: ['binek', 'ticari', 'motosiklet'],
    brands_served: ['Renault', 'Fiat', 'Ford', 'Opel'],
  });
  expect(prices(world)).toEqual([
    'Yağ ve filtre 2000 yag_filtre',
    'Triger seti 4000 triger',
    'Rot ayarı 750',
    'Boya 1200',
    'Far ayarı 300',
  ]);
  expect(draft.prices.others.text).toBe('Rot ayarı = 750-900\nBoya = 1.200\nBalans = 12.5\nFar ayarı = 300');
});

test('hours are sent once they were touched, and replace no words that they can not hold unasked', async () => {
  const { world } = await signIn();
  const { showcase } = world;
  const draft = draftOf(await marketplace.getProfile());
  await draft.save(marketplace);
  expect(sent(world)).not.toHaveProperty('working_hours');
  draft.setDays(draft.state.days.with(6, { closed: false, open: '10:00', close: '14:00' }));
  showcase.working_hours.cumartesi = 'kapalı';
  await draft.save(marketplace);
  expect(showcase.working_hours).toMatchObject({ cuma: '09:00-18:30', cumartesi: 'kapalı', pazar: '10:00-14:00' });

  showcase.working_hours = { 'Hafta içi': '9-18' };
  await draft.save(marketplace);
  expect(showcase.working_hours).toEqual({ 'Hafta içi': '9-18' });
  draft.setDays(draft.state.days.with(0, { closed: false, open: '09:00', close: '18:00' }));
  await draft.save(marketplace);
  expect(showcase.working_hours).toMatchObject({ pazartesi: '09:00-18:00', sali: 'kapalı' });
});

test('what is typed back after a save whose reply was lost is sent back too', async () => {
  const { world, network } = await signIn();
  const draft = draftOf(await marketplace.getProfile());
  const former = draft.about.text;
  draft.about.text = 'Yeni';
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'PUT';
    return undefined;
  };
  await expect(draft.save(marketplace)).rejects.toThrow();
  expect(world.showcase.about).toBe('Yeni');
  network.intercept = undefined;
  network.deaf = false;
  draft.about.text = former;
  await draft.save(marketplace);
  expect(world.showcase.about).toBe(former);
});

test('twenty prices can be saved, one more can not, whoever has written it; nor a year to come', async () => {
  const { world } = await signIn();
  world.showcase.service_prices = [];
  const draft = draftOf(await marketplace.getProfile());
  const lines = Array.from({ length: 21 }, (_, i) => `İş ${i} = 100`);
  const tooMany = 'En çok 20 fiyat satırı yazılabilir (şu an 21).';
  draft.prices.others.text = lines.join('\n');
  expect(draft.problem).toBe(tooMany);
  draft.prices.others.text = lines.slice(1).join('\n');
  expect(draft.problem).toBeUndefined();
  world.showcase.service_prices = [{ service: 'Far ayarı', from_try: 300 }];
  await expect(draft.save(marketplace)).rejects.toThrow(tooMany);
  draft.prices.others.text = '';
  draft.foundedYear.text = '2999';
  expect(draft.problem).toMatch(/^Kuruluş yılı 1900 ile/);
});
