import { expect, test, vi } from 'vitest';
import { HttpError, type HttpErrorKind } from '~/core/network/HttpError';
import { AppClock } from '~/core/utils/AppClock';
import { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import { signIn, startSession } from '~/testing/session';
import { recognitionErrorFromDio } from './ApiVehicleRecognitionRepository';
import { ApiVehicleRepository } from './ApiVehicleRepository';

const vehicles = new ApiVehicleRepository();
const photo = new Blob(['a picture']);

test('the photo goes with one field for each word that was read on it, and the server may take its time', async () => {
  const { client, network } = startSession();
  const request = vi.spyOn(client.dio, 'request');
  const forms: Promise<FormData>[] = [];
  network.intercept = (request) => {
    forms.push(request.formData());
    return Response.json({ data: {} });
  };
  await vehicles.recognizeVehicle(photo, { vehicleKind: 'motorcycle', hints: ['Honda', 'PCX'] });
  await vehicles.recognizeVehicle(photo, { vehicleKind: 'Motorcycle' });
  await vehicles.classifyIntakeFrame(photo);
  expect(request.mock.calls.map(([{ receiveMs }]) => receiveMs)).toEqual([45_000, 45_000, 45_000]);
  const sent = (await Promise.all(forms)).map((form) =>
    [...form].map(([name, value]) => [name, value instanceof File ? `${value.name} ${value.type}` : value]),
  );
  expect(sent).toEqual([
    [
      ['photo', 'vehicle.jpg image/jpeg'],
      ['vehicle_kind', 'motorcycle'],
      ['hints[]', 'Honda'],
      ['hints[]', 'PCX'],
    ],
    [
      ['photo', 'vehicle.jpg image/jpeg'],
      ['vehicle_kind', 'car'],
    ],
    [
      ['photo', 'frame.jpg image/jpeg'],
      ['vehicle_kind', 'car'],
    ],
  ]);
});

test('the demo server goes by those words, and by the usual walk round a vehicle', async () => {
  await signIn();
  const sure = await vehicles.recognizeVehicle(photo, { hints: ['egea', 'fiat'] });
  expect(sure).toMatchObject({ isVehicle: true, brand: 'Fiat', model: 'Egea', confidence: 'high' });
  const unsure = await vehicles.recognizeVehicle(photo);
  expect([unsure.brand, VehicleRecognition.chipCandidates(unsure).length]).toEqual([undefined, 3]);
  const frames = [await vehicles.classifyIntakeFrame(photo), await vehicles.classifyIntakeFrame(photo)];
  expect(frames.map(({ view }) => view)).toEqual(['front', 'dashboard']);
});

test.each([
  ['a list', () => Response.json([{ brand: 'Fiat' }])],
  ['a web page', () => new Response('<html>Otel Wi-Fi</html>')],
  ['a server fault', () => Response.json({ message: 'Server Error' }, { status: 500 })],
])('%s in place of an answer: the details are typed by hand', async (_, answer) => {
  const { network } = startSession();
  network.intercept = answer;
  const unavailable = { name: 'VehicleRecognitionException', failure: 'unavailable' };
  await expect(vehicles.recognizeVehicle(photo)).rejects.toMatchObject(unavailable);
  await expect(vehicles.classifyIntakeFrame(photo)).rejects.toMatchObject(unavailable);
});

test.each<[HttpErrorKind, unknown, string]>([
  ['connectionError', undefined, 'offline'],
  ['connectionTimeout', undefined, 'offline'],
  ['sendTimeout', undefined, 'offline'],
  ['receiveTimeout', undefined, 'offline'],
  ['unknown', new TypeError('Failed to fetch'), 'offline'],
  ['unknown', new TypeError('x is not a function'), 'unavailable'],
  ['cancel', undefined, 'unavailable'],
])('%s caused by %s counts as %s', (kind, cause, failure) => {
  expect(recognitionErrorFromDio(new HttpError(kind, { cause })).failure).toBe(failure);
});

test('only possible years, and each candidate once', () => {
  const restore = AppClock.replace(() => Temporal.Instant.from('2025-12-31T22:00:00Z'));
  const years = [1949, 1950, '2019', ' 2019 ', 2019.7, 2027, 2028, '2019 model', true].map(
    (year) => VehicleRecognition.fromJson({ year }).year,
  );
  restore();
  expect(years).toEqual([undefined, 1950, 2019, 2019, 2019, 2027, undefined, undefined, undefined]);

  const fiat = { brand: ' Fiat ', model: 'Egea' };
  const candidates = [fiat, { model: 'Egea' }, { brand: ' ' }, 'Fiat', { ...fiat, brand: 'Fiat' }, { brand: 'Fiat' }];
  const recognition = VehicleRecognition.fromJson({ candidates, recognition_id: 881 });
  expect(recognition).toMatchObject({ recognitionId: '881', confidence: 'low', isVehicle: false });
  expect(recognition.candidates).toEqual([{ brand: 'Fiat', model: 'Egea' }, { brand: 'Fiat' }]);
});

test('each warning light once, in the order in which they came', () => {
  const warning_lights = ['engine', ' abs', '', 7, 'abs', 'engine '];
  expect(IntakeFrameClassification.fromJson({ view: 'frontLeft', warning_lights })).toEqual({
    view: 'other',
    viewConfidence: 'low',
    warningLights: ['engine', 'abs'],
  });
});
