import { expect, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { errorText } from '~/core/utils/errorText';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { BookingClosure } from '~/domain/entities/BookingClosure';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import { BookingSettingsSaveResult } from '~/domain/entities/BookingSettingsSaveResult';
import { newBookingClosure } from '~/features/bookings/newBookingClosure';
import { signIn } from '~/testing/session';
import { ApiBookingRepository } from './ApiBookingRepository';

const bookings = new ApiBookingRepository();

test('settings are saved without undoing what a colleague has changed meanwhile', async () => {
  await signIn();
  const loaded = await bookings.getSettings();
  expect(loaded).toMatchObject({ enabled: true, capacityPerSlot: 2, confirmMode: 'manual', canManage: true });
  const { weeklyHours } = loaded;
  await bookings.saveSettings({ ...loaded, capacityPerSlot: 4, weeklyHours: weeklyHours.with(0, []) }, [loaded]);
  const edited = { ...loaded, enabled: false, customerNote: '  ', weeklyHours: weeklyHours.with(1, []) };
  const result = await bookings.saveSettings(edited, [loaded]);
  expect(await bookings.getSettings()).toEqual({
    ...loaded,
    enabled: false,
    capacityPerSlot: 4,
    customerNote: undefined,
    weeklyHours: weeklyHours.with(0, []).with(1, []),
  });
  expect(BookingSettingsSaveResult.message(result, true)).toMatch(/^Takvimi kapatmak mevcut \d randevuyu iptal etmez/);
  expect(BookingSettingsSaveResult.message(result, false)).toMatch(/^Takvim ayarları kaydedildi/);
});

test('closed days of the calendar and of the shop stand together; only the calendar is opened here', async () => {
  const { world } = await signIn();
  const day = IstanbulTime.day(AppClock.now()).add({ days: 1 });
  await bookings.addClosure({ startsOn: day, endsOn: day, reason: ' Sayım ' });
  expect(world.requests.at(-1)!.body).toEqual({ starts_on: `${day}`, ends_on: `${day}`, reason: 'Sayım' });
  const [first, ...others] = await bookings.closures();
  expect(first).toMatchObject({ scope: 'booking', startsOn: day, reason: 'Sayım', state: 'upcoming' });
  expect(others.map(({ scope }) => scope)).toEqual(['booking', 'shop']);
  expect(await bookings.removeClosure(first!.id)).toBe('Gün yeniden randevuya açıldı.');
  expect(await bookings.closures()).toEqual(others);
  expect(await bookings.removeClosure(first!.id)).toBe('Kapalı gün silindi.');
});

test('a closed day whose reply was lost is corrected, not added to', async () => {
  const { network, container } = await signIn();
  const before = await bookings.closures();
  const create = newBookingClosure(container);
  const days = { startsOn: IstanbulTime.today(), endsOn: IstanbulTime.today().add({ days: 5 }) };
  network.deaf = true;
  await expect(create(days)).rejects.toThrow();
  network.deaf = false;
  await create({ ...days, endsOn: days.startsOn });
  const added = (await bookings.closures()).filter(({ id }) => !before.some((closure) => closure.id === id));
  expect(added).toMatchObject([{ startsOn: days.startsOn, endsOn: days.startsOn }]);
});

test('a booking is answered once, and shows so in the agenda', async () => {
  const { world } = await signIn('manager');
  const span = { from: IstanbulTime.today(), days: 7 };
  const waiting = async () => {
    const { days } = await bookings.agenda(span);
    return days.flatMap(({ rows }) => rows).filter(({ slotState }) => slotState === 'requested');
  };
  const [first, second] = await waiting();
  expect((await bookings.act(first!.id, 'confirm')).message).toMatch(/^Randevu onaylandı/);
  expect(world.requests.at(-1)!.body).toEqual({});
  await bookings.act(second!.id, 'decline', { reason: 'slot_full', message: ' ' });
  expect(world.requests.at(-1)!.body).toEqual({ reason: 'slot_full' });
  expect(await waiting()).toEqual([]);
  const late = await bookings.act(second!.id, 'confirm').catch(errorText);
  expect(late).toBe('Randevunun durumu değişmiş: Onaylanmadı.');
});

test('who may not set the calendar is told so', async () => {
  await signIn('manager');
  const settings = await bookings.getSettings();
  expect(settings.canManage).toBe(false);
  expect(errorText(await bookings.saveSettings(settings, [settings]).catch((error: unknown) => error))).toBe(
    'Bu işlem için yetkiniz yok.',
  );
});

test.each([
  [{}, { slotMinutes: 60, minLeadMinutes: 180, confirmMode: 'manual', enabled: false }],
  [
    { slot_minutes: '45', confirm_mode: 'AUTO', enabled: 1 },
    { slotMinutes: 45, confirmMode: 'manual', enabled: true },
  ],
  [
    { slot_minutes: true, horizon_days: 7.9 },
    { slotMinutes: 60, horizonDays: 7 },
  ],
  [{ options: { slot_minutes_options: [30, 'x', 45] } }, { options: { slotMinutesOptions: [30, 45] } }],
  [{ options: { slot_minutes_options: ['x'] } }, { options: { slotMinutesOptions: [30, 60, 90, 120] } }],
])('settings %j', (json, settings) => {
  expect(BookingSettings.fromJson(json)).toMatchObject(settings);
});

test.each([
  [{ active_bookings: 3, data: { active_bookings: 2 } }, 3],
  [{ active_bookings: null, data: { active_bookings: 2 } }, 2],
  [{ active_bookings: '3', data: { active_bookings: 2 } }, 0],
  [{}, 0],
])('%j: %i bookings go on', (reply, activeBookings) => {
  expect(BookingSettingsSaveResult.fromReply(reply)).toEqual({ activeBookings });
});

test('a closure may name one day only, but has to name it', () => {
  const day = Temporal.PlainDate.from('2025-03-14');
  const closure = BookingClosure.fromJson({ id: 1, date: '2025-03-14', scope: 'SHOP' });
  expect(closure).toMatchObject({ startsOn: day, endsOn: day, scope: 'booking' });
  expect([{ id: 1 }, { date: '2025-03-14' }, 'x'].map(BookingClosure.fromJson)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
