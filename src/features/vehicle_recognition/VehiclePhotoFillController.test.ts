import { expect, test } from 'vitest';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';
import { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import { TextController } from '~/ui/form/TextController';
import { type PhotoFillField, VehiclePhotoFillController } from './VehiclePhotoFillController';

type Texts = Record<PhotoFillField, string>;
const EMPTY: Texts = { plate: '', brand: '', model: '', year: '', color: '' };
const FIELDS = Object.keys(EMPTY) as PhotoFillField[];

function form(typed: Partial<Texts> = {}, options?: { fillFromKnownVehicle: boolean }) {
  const texts = Object.fromEntries(
    FIELDS.map((field) => [field, new TextController(typed[field])]),
  ) as unknown as Record<PhotoFillField, TextController>;
  const controller = new VehiclePhotoFillController(texts, options);
  const shown = () => Object.fromEntries(FIELDS.map((field) => [field, texts[field].text]).filter(([, text]) => text));
  const marked = () => FIELDS.filter((field) => controller.hintFor(field));
  return { texts, controller, shown, marked };
}

/** A photo on which this plate can be read. */
function plateScan(plate: string): PlateScanResult {
  const reading = PlateTextExtractor.read([plate])!;
  const box = { left: 0, top: 0, right: 100, bottom: 20 };
  return PlateScanResult.fromFindings([{ reading, box, inGuide: false }])!;
}

const clio = { is_vehicle: true, brand: 'Renault', model: 'Clio', year: 2016, color: 'Beyaz', confidence: 'high' };
const recognised = (changes: object = {}, plate?: string) => ({
  plateScan: plate ? plateScan(plate) : undefined,
  recognition: VehicleRecognition.fromJson({ ...clio, recognition_id: 7, ...changes }),
});

test('empty fields are filled, and marked until somebody changes them', () => {
  const { controller, texts, shown, marked } = form();
  expect(controller.applyOutcome(recognised({}, '34 ABC 123'))).toBe('34 ABC 123');
  expect(shown()).toEqual({ plate: '34 ABC 123', brand: 'Renault', model: 'Clio', year: '2016', color: 'Beyaz' });
  expect([controller.usedRecognitionId, controller.state.message]).toEqual([
    '7',
    'Fotoğraftan dolduruldu, kontrol edin',
  ]);
  texts.brand.text = 'Renaul';
  expect(marked()).toEqual(['plate', 'model', 'year', 'color']);
});

test.each<[string, Partial<Texts>, object, Partial<Texts>, string | undefined]>([
  [
    'what is typed stays',
    { brand: 'Fiat', model: 'Egea', year: '2019', color: 'Gri' },
    {},
    { brand: 'Fiat', model: 'Egea', year: '2019', color: 'Gri' },
    'Alanlar dolu olduğu için değiştirilmedi',
  ],
  [
    'no model of another make',
    { brand: 'Fiat', year: '2019', color: 'Gri' },
    {},
    { brand: 'Fiat', year: '2019', color: 'Gri' },
    'Alanlar dolu olduğu için değiştirilmedi',
  ],
  [
    'the make may be typed in capitals',
    { brand: 'RENAULT' },
    { year: null, color: null },
    { brand: 'RENAULT', model: 'Clio' },
    'Fotoğraftan dolduruldu, kontrol edin',
  ],
  [
    'no year out of several',
    {},
    { year: null, year_from: 2015, year_to: 2017, color: null, confidence: 'low' },
    { brand: 'Renault', model: 'Clio' },
    'Emin değilim, kontrol edin',
  ],
  [
    'a year that is the only one',
    {},
    { brand: null, model: null, year: null, year_from: 2016, year_to: 2016, color: null },
    { year: '2016' },
    'Fotoğraftan dolduruldu, kontrol edin',
  ],
  ['no vehicle, no details', {}, { is_vehicle: false }, {}, 'Fotoğrafta araç bulunamadı'],
  [
    'candidates speak for themselves',
    { brand: 'Fiat', year: '2019', color: 'Gri' },
    { confidence: 'medium', candidates: [{ brand: 'Renault', model: 'Megane' }] },
    { brand: 'Fiat', year: '2019', color: 'Gri' },
    undefined,
  ],
])('%s', (_, typed, changes, expected, message) => {
  const { controller, shown } = form(typed);
  controller.applyOutcome(recognised(changes));
  expect([shown(), controller.state.message]).toEqual([expected, message]);
});

test('whoever picks a candidate changes make and model, and no model of the other make stays', () => {
  const { controller, texts, shown } = form();
  const candidates = [{ brand: 'Renault', model: 'Clio' }, { brand: 'Dacia', model: 'Sandero' }, { brand: 'Opel' }];
  controller.applyOutcome(recognised({ confidence: 'low', year: null, color: null, candidates }));
  const [dacia, opel] = controller.state.candidates;
  expect([dacia?.brand, opel?.brand]).toEqual(['Dacia', 'Opel']);
  controller.pickCandidate(dacia!);
  expect([shown(), controller.state.candidates]).toEqual([{ brand: 'Dacia', model: 'Sandero' }, []]);
  controller.pickCandidate(opel!);
  expect(shown()).toEqual({ brand: 'Opel' });
  texts.model.text = 'Astra';
  controller.pickCandidate(opel!);
  expect(shown()).toEqual({ brand: 'Opel', model: 'Astra' });
});

test('a vehicle of the workshop is filled in from its record, unless the form looks it up itself', () => {
  const knownVehicle = Vehicle.fromJson({ plate_normalized: '34ABC123', brand: 'Fiat', model: 'Egea', year: 2019 });
  const outcome = { plateScan: plateScan('34 ABC 123'), knownVehicle };
  const { controller, shown } = form({ color: 'Gri' });
  controller.applyOutcome(outcome);
  expect(shown()).toEqual({ plate: '34 ABC 123', brand: 'Fiat', model: 'Egea', year: '2019', color: 'Gri' });
  expect([controller.state.message, controller.hintFor('brand'), controller.hintFor('color')]).toEqual([
    'Bu plaka kayıtlı: Fiat Egea',
    'Kayıtlı araçtan dolduruldu',
    undefined,
  ]);
  const intake = form({}, { fillFromKnownVehicle: false });
  intake.controller.applyOutcome(outcome);
  expect(intake.shown()).toEqual({ plate: '34 ABC 123' });
  const another = form({ plate: '06 ZK 4587' });
  another.controller.applyOutcome(outcome);
  expect(another.shown()).toEqual({ plate: '06 ZK 4587' });
});

test('a photo that fails, or comes too late, changes nothing', async () => {
  const { controller, shown } = form();
  const plates: string[] = [];
  const run = (answer: Promise<ReturnType<typeof recognised> | undefined>) =>
    controller.run({ run: () => answer }, (plate) => plates.push(plate));
  expect(await run(Promise.reject(new VehicleRecognitionException('notMasked')))).toBe(false);
  expect(controller.state).toMatchObject({ busy: false, isError: true, message: /güvenle kapatılamadı/ });
  expect(await run(Promise.resolve(undefined))).toBe(false);
  expect(controller.state).toMatchObject({ busy: false, isError: false, message: undefined });

  let arrive = (_: ReturnType<typeof recognised>) => {};
  const waiting = run(
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  expect(await run(Promise.resolve(recognised()))).toBe(false);
  controller.startOver();
  arrive(recognised({}, '34 ABC 123'));
  expect([await waiting, shown(), plates]).toEqual([false, {}, []]);
  expect(await run(Promise.resolve(recognised({}, '34 ABC 123')))).toBe(true);
  expect(plates).toEqual(['34 ABC 123']);
});
