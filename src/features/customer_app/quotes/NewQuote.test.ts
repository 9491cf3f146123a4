/*
 * Tests the form for a new price request without a screen: the NewQuote state, the rules that
 * check it and build what is sent, and the adding of photographs and video. Most tests drive a
 * NewQuote the way the form would and then compare its state, or the outcome of quoteProblems and
 * quoteInput. Media come from fake pickers, so sizes, lengths and timing can be chosen freely.
 */
import { expect, test } from 'vitest';
import { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { NewQuote } from './NewQuote';
import { parseQuoteRequestForms } from './QuoteRequestForm';
import { addPhotos, addVideo } from './quoteMedia';
import { type QuoteRules, quoteInput, quoteProblems, reachesNobody } from './quoteRules';

/**
 * Only this trade has a question of its own, a whole number. Other trades stand for those without
 * a form.
 */
const registry = {
  trades: [{ key: 'mekanik', request_form: { fields: [{ code: 'km', label: 'Km', type: 'integer' }] } }],
};
const questions = parseQuoteRequestForms(JSON.stringify(registry));

/**
 * Without an argument the reach stays undefined, as before the server has answered; the last
 * parameter overrides any other rule.
 */
const rules = (reach?: object, more: Partial<QuoteRules> = {}): QuoteRules => ({
  city: 'İstanbul',
  reach: reach && QuoteReach.fromJson(reach),
  questions,
  ...more,
});

const workshop = (categories: readonly string[]) =>
  DirectoryBusinessDetail.fromJson({ slug: 'usta', name: 'Usta', city: 'Bursa', categories, accepts_quotes: true })!;

test('an empty form says all that is missing, and what the server needs not is not missed', () => {
  const quote = new NewQuote();
  // Compared as a list, so the order of the problems is checked too, not just which there are.
  const missing = ['trade', 'description', 'photos', 'plate', 'phone', 'privacy'];
  expect(Object.keys(quoteProblems(quote, rules()))).toEqual(missing);
  const relaxed = rules({ min_photos: 0, plate_required: false });
  expect(Object.keys(quoteProblems(quote, relaxed))).toEqual(['trade', 'description', 'phone', 'privacy']);
  // Only a count of exactly 0 means that nobody is reached. A missing reach or a missing count is
  // not taken for zero.
  expect([undefined, {}, { count: 0 }].map((reach) => reachesNobody(quote, rules(reach)))).toEqual([
    false,
    false,
    true,
  ]);
  expect(quoteProblems(quote, rules({ count: 0 })).city).toMatch(/^Çevrende bu işi yapan/);
});

test('only what the form shows is sent', () => {
  const quote = new NewQuote({ phone: '+90 532 555 01 55' });
  quote.chooseTrade('mekanik');
  quote.answer('km', '0012');
  quote.texts.plate.text = ' 34 ABC 12 ';
  quote.choose({ duration: 45 }, 'duration');
  // The chosen 45 minutes are not among the options of 60 and 120, so the default of 120 is sent
  // in their place. The typed plate is left out since it is not required here.
  const told = { plate_required: false, duration_options: [{ minutes: 60 }, { minutes: 120 }], duration_minutes: 120 };
  expect(quoteInput(quote, rules(told))).toMatchObject({
    plate: undefined,
    durationMinutes: 120,
    contactPhone: '05325550155',
    tradeDetails: { km: 12 },
  });
  // With no reach known the choice of 45 stands, and the plate is sent without the spaces around
  // it.
  expect(quoteInput(quote, rules())).toMatchObject({ plate: '34 ABC 12', durationMinutes: 45 });
  expect(quoteInput(quote, rules(undefined, { questions: undefined })).tradeDetails).toBeUndefined();
  // The answer about kilometres belongs to the former trade and must not travel with the new one.
  // The details are then an empty object, unlike the undefined above, where the questions
  // themselves were not known.
  quote.chooseTrade('boyaci');
  expect(quoteInput(quote, rules()).tradeDetails).toEqual({});
});

test('a workshop that does one thing leaves no choice, and has no time limit', () => {
  const quote = new NewQuote({ slug: 'usta' });
  // Of the two categories only "lastik" is taken as a trade, so it is chosen without asking. With
  // "kuyumcu" alone, further down, the trade stays open.
  quote.aimAt(workshop(['lastik', 'kuyumcu']));
  expect(quote.state).toMatchObject({ trade: 'lastik', city: 'Bursa' });
  quote.choose({ duration: 60 });
  // The 60 minutes just chosen are dropped, because a request aimed at one workshop carries no
  // duration.
  expect(quoteInput(quote, rules())).toMatchObject({ businessSlugs: ['usta'], durationMinutes: undefined });
  expect(quoteProblems(quote, rules())).toHaveProperty('privacy');
  const other = new NewQuote({ slug: 'usta' });
  other.aimAt(workshop(['kuyumcu']));
  expect(other.state.trade).toBeUndefined();
});

test('a draft is taken once; what is typed since stays', () => {
  const quote = new NewQuote({ phone: '0532 1' });
  // Each draft has one photograph and a video unless a case overrides them.
  const draft = (json: object) => QuoteDetail.fromJson({ id: 7, photos: [{ id: 3 }], video: {}, ...json })!;
  quote.fill(draft({ trade_key: 'lastik', vehicle: { year: 2019 }, city: 'İzmir', district: 'Konak' }));
  expect(quote.state).toMatchObject({ id: 7, trade: 'lastik', keepVideo: true, shots: [{ photoId: 3 }] });
  // The draft brings no phone, so the one typed before stays.
  expect([quote.texts.year.text, quote.texts.phone.text]).toEqual(['2019', '0532 1']);
  quote.texts.year.text = '2020';
  // A second fill must not undo the year that was corrected in between, as could happen when the
  // draft is loaded again.
  quote.fill(draft({}));
  expect(quote.texts.year.text).toBe('2020');

  const orphan = new NewQuote();
  // The draft is aimed at a workshop but does not name one, so a general wording stands in for the
  // name.
  orphan.fill(draft({ mode: 'targeted' }));
  expect(orphan.state.closedTarget).toBe('Fiyat sorduğun işletme');
});

test('a vehicle of the garage replaces what was typed, and none leaves it', () => {
  const quote = new NewQuote();
  quote.fail('', { plate: 'Plakayı yaz.', brand: 'Uzun', year: 'Yıl' });
  quote.texts.year.text = '1999';
  // This vehicle has no year, and the typed 1999 is emptied: keeping it would mix two vehicles.
  quote.fillFrom({ id: 4, plateDisplay: '34 ZYN 415', brand: 'Renault' } as GarageVehicle);
  // Choosing none only unties the request from the garage; the texts filled in a moment ago
  // remain.
  quote.fillFrom(undefined);
  const { plate, brand, year } = quote.texts;
  expect([plate.text, brand.text, year.text]).toEqual(['34 ZYN 415', 'Renault', '']);
  expect(quote.state).toMatchObject({ vehicleId: undefined, problems: { brand: 'Uzun' } });
});

test('as many photographs are taken as there is room for, and the rest is told', async () => {
  const quote = new NewQuote();
  // Collects the room that each call offers to the picker: 6 at first, then 2 once 4 are taken.
  // The third call finds the form full and does not open the picker, so there is no third entry.
  const asked: number[] = [];
  const pick = (count: number, leftOut = 0) => ({
    video: async () => undefined,
    photos: async (_: string, room: number) => {
      asked.push(room);
      return { photos: Array.from({ length: count }, () => new File([], 'a.jpg')), leftOut, unreadable: 0 };
    },
  });
  await addPhotos(quote, pick(4), 'gallery');
  await addPhotos(quote, pick(2, 1), 'gallery');
  await addPhotos(quote, pick(1), 'gallery');
  expect([quote.state.shots.length, asked]).toEqual([6, [6, 2]]);
  // The note from the second call, where one photograph was left out, is still there after the
  // third.
  expect(quote.state.photoNote).toBe('En çok 6 fotoğraf ekleyebilirsin; 1 fotoğraf eklenmedi.');
});

test('a photograph that is taken out while others are made ready stays out', async () => {
  const quote = new NewQuote();
  quote.change({ shots: [{ key: 'a', photoId: 1 }] });
  const photos = async () => {
    // Takes the first photograph out while the picker is still at work. The list therefore has to
    // be read after the picker answers; a copy from before would bring "a" back.
    quote.change({ shots: [] });
    return { photos: [new File([], 'b.jpg')], leftOut: 0, unreadable: 0 };
  };
  await addPhotos(quote, { photos, video: async () => undefined }, 'gallery');
  expect(quote.state.shots).toMatchObject([{ file: { name: 'b.jpg' } }]);
});

// 52,428,800 bytes are 50 × 1024 × 1024 and still pass, one byte more does not. The length has
// half a second of grace over the 10 seconds of the message, so 10.5 passes and 10.501 fails. An
// unknown length is let through.
test.each([
  [52_428_800, 10.5, undefined],
  [52_428_801, 1, /^Video çok büyük/],
  [1, 10.501, /en çok 10 saniye/],
  [1, undefined, undefined],
])('a video of %i bytes and %s seconds', async (size, seconds, problem) => {
  const quote = new NewQuote();
  // The size of a File is read-only, so an own property is laid over it; no 50 MB have to be
  // allocated.
  const file = Object.defineProperty(new File([], 'a.mp4'), 'size', { value: size });
  await addVideo(quote, { photos: async () => Promise.reject(), video: async () => ({ file, seconds }) });
  expect(quote.state.problems.video).toEqual(problem && expect.stringMatching(problem));
  // A refused video is not kept, and the picking mark is cleared in either case, or the form would
  // seem to wait on.
  expect([quote.state.video, quote.state.picking]).toEqual([problem ? undefined : file, undefined]);
});
