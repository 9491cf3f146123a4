import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { CostReport } from '~/domain/entities/CostReport';
import { GarageReminder, type ReminderSuggestion } from '~/domain/entities/GarageReminder';
import { startSession } from '~/testing/session';
import type { TextController } from '~/ui/form/TextController';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { entryLine, monthBars, sumLine, totalLine } from './costTexts';
import { sharesProvider } from './garageProviders';
import { garageDateBounds, garagePlateError, modelYearError } from './garageRules';
import { inGarage } from './inGarage';
import { ReminderDraft, reminderDays } from './ReminderDraft';

/** Late in the evening in London, the next morning in Istanbul. */
const lateOn = (day: string) => onTestFinished(AppClock.replace(() => Temporal.Instant.from(`${day}T22:30:00Z`)));

test.each([
  ['34-abc-123', true],
  [' 06 ÇĞŞ 12 ', true],
  ['34 AB', true],
  ['34A', false],
  ['34 ABC 123!', false],
  ['1234567890123', false],
  ['123456 - - - - - 7890', false],
  ['', false],
])('the plate "%s" will do: %s', (plate, isGood) => expect(garagePlateError(plate) === undefined).toBe(isGood));

test("years and days end where Istanbul's calendar says", () => {
  lateOn('2024-12-31');
  expect(['', '1950', '2026'].map(modelYearError)).toEqual([undefined, undefined, undefined]);
  expect(modelYearError('2027')).toBe('Yılı 1950 ile 2026 arasında yaz.');
  lateOn('2028-02-28');
  expect(garageDateBounds('registration')).toMatchObject({ first: { year: 1950 }, last: { year: 2031, day: 28 } });
  expect(String(garageDateBounds('casco').first)).toBe('2027-01-25');
  lateOn('2025-02-28');
  expect(String(reminderDays().last)).toBe('2030-02-28');
});

const kind = (type: string): ReminderSuggestion => ({ type, label: type, intervalKm: 400 });

type Typed = Partial<Record<'label' | 'km' | 'months' | 'everyKm', string>>;

test.each<[type: string, typed: Typed, problem: string | undefined]>([
  ['custom', { label: ' ', km: '5', everyKm: '' }, 'Hatırlatmaya bir ad ver.'],
  ['oil', { everyKm: '' }, 'Bir tarih ya da km gir.'],
  ['oil', { km: '0', everyKm: '' }, "Km'yi 1 ile 2.000.000 arasında bir sayı olarak yaz."],
  ['oil', { km: '2000000', months: '61', everyKm: '' }, 'Tekrar aralığı 1 ile 60 ay arasında olmalı.'],
  ['oil', { km: '1' }, 'Tekrar aralığı 500 ile 100.000 km arasında olmalı.'],
  ['oil', { km: '1', months: '60', everyKm: '500' }, undefined],
  // Nobody sees what the server proposes for it.
  ['seasonal_check', {}, undefined],
])('a reminder of the kind %s with %j: %s', (type, typed, problem) => {
  const draft = new ReminderDraft();
  draft.pick(kind(type));
  for (const [field, text] of Object.entries(typed)) (draft[field as keyof Typed] as TextController).text = text;
  expect(draft.problem).toBe(problem);
});

test('another kind brings its own repetition and leaves the rest; a seasonal one sends nothing else', () => {
  const draft = new ReminderDraft();
  expect(draft.problem).toBe('Hatırlatma türünü seç.');
  draft.km.text = '95000';
  draft.pickDay(Temporal.PlainDate.from('2025-09-01'));
  draft.pick({ ...kind('oil'), intervalMonths: 12 });
  draft.pick(kind('tyre'));
  const { months, state } = draft;
  expect(months.text).toBe('');
  expect(draft.inputOf(state.suggestion!)).toEqual({
    type: 'tyre',
    dueDate: '2025-09-01',
    dueKm: 95_000,
    intervalKm: 400,
  });
  expect(draft.inputOf(kind('seasonal_check'))).toEqual({ type: 'seasonal_check' });
});

const reminder = { id: 1, label: 'Yağ', status: 'active', state: 'ok' };

test.each([
  [
    { dueDate: '2025-09-01', dueKm: 95_000, estimatedDate: '2025-08-01', intervalMonths: 12, intervalKm: 10_000 },
    "01.09.2025 ya da 95.000 km · tekrar: 12 ayda bir, 10.000 km'de bir",
  ],
  [{ dueKm: 120_000, estimatedDate: '2025-11-20' }, '120.000 km ya da tahmini 20.11.2025'],
  [{ dueDate: 'yakında', estimatedDate: '2025-11-20' }, ''],
  [
    { status: 'done', lastDoneAt: '2025-03-05T10:00Z', dueKm: 5, intervalMonths: 12 },
    'Yapıldı: 05.03.2025 · tekrar: 12 ayda bir',
  ],
])('a reminder with %j says when it is due', (due, text) =>
  expect(GarageReminder.dueText({ ...reminder, ...due })).toBe(text),
);

test('a report of costs says what is known, and draws its months on one scale', () => {
  const month = (number: number, amount: string | null) => ({ month: number, count: 1, amount });
  const { totals, years, entries } = CostReport.fromJson({
    totals: { count: 4, without_amount: 1, amount: '1250.5', paid: 'x', remaining: '0.00' },
    years: [
      { year: 2025, count: 2, without_amount: 2, amount: '1000', months: [month(3.7, '1000'), month(13, '9999')] },
      { year: 2024, count: 1, without_amount: 1, months: [month(12, '250.5')] },
      { count: 1, months: [month(1, null)] },
    ],
    entries: [{ date: '2025-03-07', items: ['Yağ', ' ', 'Filtre'], remaining: '10' }],
  });
  expect(totalLine(totals)).toBe('4 iş · 1 işte tutar yok');
  expect(years.map(({ sum }) => sumLine(sum))).toEqual([
    '2 iş · ₺1.000 · 2 işte tutar yok',
    '1 iş · tutar yok',
    '1 iş · tutar yok',
  ]);
  expect(entries.map(entryLine)).toEqual(['07.03.2025 · Yağ, Filtre · tutar yok · kalan ₺10']);
  const heights = years.map((year) => monthBars(year, years).map(({ height }) => height));
  expect([heights[0]![2], heights[1]![11], heights[2]]).toEqual([1, 0.2505, []]);
});

test('who asks again for a link that nobody heard of gets that one; another wish is another link', async () => {
  const { container, world, network } = startSession({ customer: 1 });
  world.garageShares = [];
  await expect.poll(() => container.read(customerSessionProvider).account).toBeDefined();
  /** With the links that the page shows by then. */
  const share = async (days: number) => {
    const { links } = await container.refresh(sharesProvider(1));
    network.deaf = world.garageShares.length === 0;
    const known = links.map(({ id }) => id);
    const wish = { days, includePhotos: false };
    return inGarage(container, (garage, token) => garage.createShare(token, 1, wish, known));
  };
  await expect(share(7)).rejects.toThrow('Sunucuya ulaşılamadı');
  network.deaf = false;
  await share(7);
  await share(30);
  expect(world.garageShares.map(({ closed }) => closed)).toEqual([false, false]);
});
