/*
 * Takes a customer through the garage: adding, editing and removing vehicles, dates, tracking
 * links, odometer readings and the cost report. Each of the first three tests signs in anew and
 * works on the world's garage, sometimes changing its records directly to set a scene. The
 * remaining ones check how tokens are found in pasted text and how a vehicle and its amounts are
 * worded.
 */
import { expect, test } from 'vitest';
import { tlAmount } from '~/core/utils/tlAmount';
import { printPathFrom } from '~/domain/entities/CostReport';
import { GarageDate, GarageVehicle } from '~/domain/entities/GarageVehicle';
import { trackingTokenFrom } from '~/domain/entities/ServiceBook';
import { startSession } from '~/testing/session';
import { ApiCostReportRepository } from './ApiCostReportRepository';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiGarageRepository } from './ApiGarageRepository';

const garage = new ApiGarageRepository();
const costs = new ApiCostReportRepository();

async function signIn() {
  const session = startSession();
  const { token } = await new ApiCustomerAccountRepository().login('zeynep@example.com', 'ravelo123');
  return { ...session, token };
}

test('a vehicle is there once, its fields can be emptied, and nobody else sees it', async () => {
  const { token, world } = await signIn();
  // Spaces and small letters show that the plate need not be typed in its final form.
  const input = { plate: ' 06 abc 12 ', nickname: 'Beyaz', year: 2020, vehicleKind: 'car' as const };
  const { value: added } = await garage.add(token, input);
  // The same plate again is refused with an error on the plate field, which a form can show.
  await expect(garage.add(token, input)).rejects.toMatchObject({
    code: 'plate_taken',
    fieldErrors: { plate: 'Bu plaka zaten araçlarında var.' },
  });
  // The last argument holds the version the edit started from. Fields that are undefined in the
  // edited one but set in that version are to be emptied.
  const changed = await garage.update(token, { ...added, nickname: undefined, year: undefined }, [added]);
  expect([changed.nickname, changed.year]).toEqual([undefined, undefined]);
  await garage.remove(token, added.id);
  // The two vehicles that were there before are left.
  expect(await garage.list(token)).toHaveLength(2);
  // Once the record belongs to another account, its book answers 404, as if it did not exist.
  world.garage[0] = { ...world.garage[0]!, account_id: 9 };
  await expect(garage.book(token, 1)).rejects.toMatchObject({ statusCode: 404 });
});

test('a date is set and cleared; the server tells how near it is', async () => {
  const { token } = await signIn();
  const { dates } = await garage.setDate(token, 2, 'casco', '2020-03-07');
  expect(dates).toMatchObject([{ label: 'Kasko', state: 'past' }]);
  // A date that has passed is labelled with the day itself.
  expect(GarageDate.dueLabel(dates[0]!)).toBe('07.03.2020');
  expect((await garage.clearDate(token, 2, 'casco')).dates).toEqual([]);
});

test("a workshop's link puts its job into the book, and its money into the report", async () => {
  const { token, world } = await signIn();
  const order = world.serviceOrders[0]!;
  order.tracking_token = 'a-b_c0123456789abc';
  // The token is picked out of a whole message, from between /takip/ and the query, with its dash
  // and underscore kept.
  await garage.addTrackingLink(token, 2, trackingTokenFrom(`Merhaba! https://x/takip/${order.tracking_token}?a=1`)!);
  expect((await garage.book(token, 2)).entries).toMatchObject([{ business: { name: 'Aydın Oto Servis' } }]);
  expect((await costs.report(token, 2)).totals.count).toBe(1);
  expect(await costs.printLink(token, 2)).toMatch(/\/api\/public\/service-book-print\/[A-Za-z0-9]{64}$/);
  // A reading below the known one is refused unless the caller says that it is a correction, as
  // the next call does.
  await expect(garage.odometer(token, 1, 10, false)).rejects.toMatchObject({ code: 'odometer_lower' });
  expect(await garage.odometer(token, 1, 10, true)).toBe('Km kaydedildi.');
});

// A token has 16 to 100 characters. In a link, 101 are cut to 100, but bare text of that length is
// refused. In the fourth row the dot ends the token after kisa, which is too short.
test.each([
  ['a'.repeat(16), 'a'.repeat(16)],
  [' https://x/takip/abcdefghijklmnop/ ', 'abcdefghijklmnop'],
  [`/takip/${'a'.repeat(101)}`, 'a'.repeat(100)],
  ['/takip/kisa.abcdefghijklmnop', undefined],
  ['a'.repeat(101), undefined],
])('%s holds the token %s', (pasted, token) => expect(trackingTokenFrom(pasted)).toBe(token));

test('what a garage shows of a vehicle', () => {
  const date = (days_left: number, more = {}) => ({ kind: 'casco', due_on: '2025-03-07T00:00', days_left, ...more });
  const vehicle = GarageVehicle.fromJson({
    id: 1.7,
    plate_display: '34 ABC 123',
    nickname: ' ',
    brand: 'Fiat',
    year: 2019,
    dates: [date(5), date(-3), date(-9, { remind: false }), { kind: 'x', due_on: '2025' }],
  })!;
  // A blank nickname counts as none, so the plate becomes the title and the subtitle is built from
  // brand and year.
  expect([GarageVehicle.title(vehicle), GarageVehicle.subtitle(vehicle)]).toEqual(['34 ABC 123', 'Fiat · 2019']);
  // Three of the four dates remain, since a bare year is no date. The one with remind off has no
  // countdown.
  expect(vehicle.dates.map(GarageDate.countdown)).toEqual(['5 gün kaldı', '3 gün geçti', undefined]);
  // The date nine days past has its reminder off and is passed over, so the one three days past
  // comes first.
  expect(GarageVehicle.nextDue(vehicle)?.daysLeft).toBe(-3);
  expect(['1250.50', '', 'x', undefined].map(tlAmount)).toEqual(['₺1.250,50', undefined, undefined, undefined]);
  // A print path that climbs out of its folder is refused.
  expect(printPathFrom({ data: { path: '/public/service-book-print/../x' } })).toBeUndefined();
});
