/*
 * Checks how an intake session turns photos into labels, kilometres, warning lights, a plate and a
 * vehicle, and what remains when photos are deleted, retaken or answered late. A fake processor
 * leaves each reading step open under a name until the test answers it, so the tests decide the
 * order in which answers arrive. A photo is prepared first and classified next; a view of the
 * front may then lead to a recognize step. Comparing the list of open steps shows both what was
 * asked and what was not.
 */
import { expect, test } from 'vitest';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { JsonObject } from '~/core/utils/json';
import { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import { settled } from '~/testing/settled';
import { GatheredIntake } from './GatheredIntake';
import type { IntakeFrameProcessor } from './IntakeFrameProcessor';
import { IntakeSessionController } from './IntakeSessionController';
import { IntakeShot } from './IntakeShot';

/**
 * Holds just enough for singleReadPlate to accept it as one complete plate; the cast covers the
 * rest of the type.
 */
const plate = (display: string) => ({ display, incomplete: false, candidates: [] }) as unknown as PlateScanResult;

/** An intake whose photos are read when the test says so: "prepare 1.jpg", "classify 1.jpg", "recognize 1.jpg". */
function begin(vehicleKind = 'car', knownVehicle?: Vehicle, gathered?: GatheredIntake) {
  // The steps that were asked for and not answered yet, in the order of asking.
  const asked = new Map<string, { resolve: (answer: never) => void; reject: (error: Error) => void }>();
  const deleted: string[] = [];
  // A promise runs its executor at once, so the step is listed as soon as the session has called
  // the processor.
  const ask = (step: string) => new Promise<never>((resolve, reject) => asked.set(step, { resolve, reject }));
  const processor: IntakeFrameProcessor = {
    prepare: (path) => ask(`prepare ${path}`),
    classify: (masked) => ask(`classify ${masked}`),
    recognize: ({ masked }) => ask(`recognize ${masked}`),
    deleteFile: async (path) => void deleted.push(path),
  };
  const session = new IntakeSessionController(processor, vehicleKind, { knownVehicle, gathered });
  const end = async (
    step: string,
    how: (of: { resolve: (answer: never) => void; reject: (e: Error) => void }) => void,
  ) => {
    const waiting = asked.get(step);
    // A wrong step name, or one asked too early, fails here with the list of open steps.
    if (!waiting) throw new Error(`Nobody has asked for "${step}", but for ${[...asked.keys()]}`);
    asked.delete(step);
    how(waiting);
    // Lets the session work through the answer, so that the next step is already listed when the
    // test goes on.
    await settled();
  };
  return {
    session,
    deleted,
    asked: () => [...asked.keys()],
    prepare: (path: string, { result, deviceKm }: { result?: PlateScanResult; deviceKm?: number } = {}) =>
      end(`prepare ${path}`, ({ resolve }) => {
        // The masked path equals the original one, which is why "classify 1" and "recognize 1"
        // belong to photo 1.
        resolve({ masked: path, scan: { result }, deviceKm } as never);
      }),
    classify: (path: string, json: JsonObject) =>
      end(`classify ${path}`, ({ resolve }) =>
        resolve(IntakeFrameClassification.fromJson({ view_confidence: 'high', ...json }) as never),
      ),
    recognize: (path: string, outcome: object) => end(`recognize ${path}`, ({ resolve }) => resolve(outcome as never)),
    // The default is the error type whose failure the session reports; any other error is reported
    // by its type.
    fail: (step: string, error: Error = new VehicleRecognitionException('offline')) =>
      end(step, ({ reject }) => reject(error)),
    labels: () => session.shots.map(IntakeShot.label),
  };
}

test('two photos are read at a time; what the server is sure of becomes the label, and the user has the last word', async () => {
  const { session, asked, prepare, classify, fail, labels } = begin();
  for (const path of ['1', '2', '3', '4']) session.addShot(path);
  // Photos 3 and 4 wait in the queue. A photo keeps its slot until it is classified, so preparing
  // 1 doesn't yet let 3 begin.
  expect(asked()).toEqual(['prepare 1', 'prepare 2']);
  await prepare('1');
  expect(asked()).toEqual(['prepare 2', 'classify 1']);
  await classify('1', { view: 'rear_left' });
  // Said before the server answers "right" for the same photo: a manual source keeps the later
  // answer from replacing the label.
  session.setView('k2', 'left');
  await prepare('2');
  await classify('2', { view: 'right' });
  await prepare('3');
  // Medium confidence isn't enough for a label. The photo counts as read, but the user has to
  // choose its side.
  await classify('3', { view: 'front', view_confidence: 'medium' });
  expect(labels()).toEqual(['Arka sol çapraz', 'Sol', 'Taraf seçin', 'Okunuyor…']);
  await fail('prepare 4', new Error('unreadable'));
  // A photo that can't be prepared ends as failed, not as reading, so processing turns false
  // although it has no label.
  expect([labels()[3], session.nextGuideStep, session.processing]).toEqual(['Taraf seçin', 'frontCorner', false]);
});

test('a new photo takes the place of one that is taken again, with what the user had said about it', async () => {
  const { session, deleted, prepare, classify, labels } = begin();
  session.addShot('1');
  session.addShot('2');
  session.confirmZone('k1', 'kaput');
  await prepare('1');
  session.startRetake('k1');
  // The number goes on from the count of photos ever taken, so an id is not used twice. The new
  // photo stands in the first place and takes over the view and zone, since the user had set them.
  expect(session.addShot('3')).toBe('k3');
  expect([session.shots.map(({ id }) => id), labels()]).toEqual([
    ['k3', 'k2'],
    ['Hasar: Kaput', 'Okunuyor…'],
  ]);
  expect(deleted).toEqual(['1']);

  await prepare('2');
  await classify('2', { view: 'rear' });
  session.startRetake('k2');
  // Asking twice for the same photo takes the request back.
  session.startRetake('k2');
  expect(session.state.retakeId).toBeUndefined();
  session.startRetake('k2');
  // A damage photo ignores the label of the one it replaces: k2 was a rear view, and k4 becomes
  // damage without a zone.
  session.toggleDamageNext();
  session.addShot('4');
  expect(labels()).toEqual(['Hasar: Kaput', 'Hasar']);
});

test('whatever comes late of a photo that is gone leaves nothing behind', async () => {
  const { session, deleted, asked, prepare, classify } = begin();
  session.addShot('1');
  session.addShot('2');
  await prepare('2');
  session.deleteShot('k1');
  session.deleteShot('k2');
  // Both answers come after the deletion. Photo 1 must not go on to be classified, and the lights
  // of photo 2 must not show up.
  await prepare('1');
  await classify('2', { view: 'dashboard', warning_lights: ['abs'] });
  expect([deleted, session.state.warningLights]).toEqual([['1', '2'], []]);

  session.addShot('3');
  session.addShot('4');
  session.addShot('5');
  await prepare('3');
  // Photo 3 is being classified now, 4 prepared, and 5 is still queued. Disposing deletes all
  // three files, and the answers that follow lead to no new step.
  session.dispose();
  await prepare('4');
  await classify('3', { view: 'front' });
  await settled();
  expect(deleted.slice(2)).toEqual(['3', '4', '5']);
  expect(asked()).toEqual([]);
});

test('dashboards tell kilometres and lights, unless the user has said otherwise', async () => {
  const { session, prepare, classify, fail } = begin();
  session.addShot('1');
  await prepare('1', { deviceKm: 84_500 });
  // The reading is stored with the photo, but counts only once the photo is known to show a
  // dashboard.
  expect(session.state.km).toBeUndefined();
  // Low confidence gives the photo no label, yet its kilometres and lights count, because the
  // findings fall back on the view the server named.
  await classify('1', { view: 'dashboard', view_confidence: 'low', warning_lights: ['engine', 'abs'] });
  expect(session.state).toMatchObject({ km: 84_500, kmSource: 'device', warningLights: ['engine', 'abs'] });

  session.removeWarningLight('abs');
  // Clearing the field is an answer of the user too: the 90,000 of the next photo must not fill it
  // again.
  session.setKm(undefined);
  session.addShot('2');
  session.setView('k2', 'dashboard');
  await prepare('2', { deviceKm: 90_000 });
  await classify('2', { view: 'dashboard', warning_lights: ['abs', 'esp'] });
  // The dismissed "abs" stays away although photo 2 reports it again, while the new "esp" is
  // added.
  expect(session.state).toMatchObject({ km: undefined, kmSource: 'user', warningLights: ['engine', 'esp'] });
  session.addShot('3');
  await prepare('3');
  await fail('classify 3');
  expect(session.shots[2]).toMatchObject({ status: 'failed' });
});

test('the first photo of the front tells which vehicle it is, once', async () => {
  const { session, asked, prepare, classify, recognize } = begin();
  session.addShot('1');
  session.addShot('2');
  await prepare('1', { result: plate('34 ABC 123') });
  await classify('1', { view: 'front_left' });
  expect([session.state.plate, session.state.recognitionState]).toEqual(['34 ABC 123', 'running']);
  session.setView('k2', 'front');
  await prepare('2');
  await classify('2', { view: 'front' });
  // Photo 2 shows the front as well, but isn't asked about while the request for photo 1 is open.
  expect(asked()).toEqual(['recognize 1']);
  const knownVehicle = Vehicle.fromJson({ plate_display: '34 ABC 128' });
  await recognize('1', { knownVehicle });
  // The plate of the registered vehicle, ending in 128, wins over the 123 read from the photo.
  expect(session.state).toMatchObject({ recognitionState: 'done', plate: '34 ABC 128', recognition: { knownVehicle } });
});

test('what an earlier run of the app has left unread waits until somebody opens the camera, and is then read once', async () => {
  const shots: IntakeShot[] = ['1', '2'].map((path) => ({ id: `k${path}`, path, status: 'reading', source: 'none' }));
  const { session, asked, prepare, classify } = begin('car', undefined, {
    ...GatheredIntake.nothing,
    shots,
    shotCount: 2,
  });
  await settled();
  // Creating the session only notes the ids of unread photos; reading them is left to readOn.
  expect(asked()).toEqual([]);
  session.readOn();
  // The first call has emptied the list, so this one adds nothing.
  session.readOn();
  for (const path of ['1', '2']) {
    await prepare(path);
    await classify(path, { view: 'rear' });
  }
  expect([asked(), session.processing]).toEqual([[], false]);
});

test('what only a deleted photo has told goes with it, and another one of the front is asked about', async () => {
  const { session, asked, prepare, classify, recognize } = begin();
  session.addShot('1');
  session.addShot('2');
  await prepare('1', { result: plate('34 ABC 123') });
  await classify('1', { view: 'front' });
  await prepare('2', { deviceKm: 84_500 });
  await classify('2', { view: 'dashboard', warning_lights: ['engine', 'abs'] });
  session.addShot('3');
  await prepare('3', { result: plate('06 DEF 456') });
  await classify('3', { view: 'front' });
  await recognize('1', { knownVehicle: Vehicle.fromJson({ plate_display: '34 ABC 123' }) });
  expect(session.state).toMatchObject({ plate: '34 ABC 123', km: 84_500, warningLights: ['engine', 'abs'] });

  session.deleteShot('k1');
  // With photo 1 its recognition goes too. The plate falls back to the one read from photo 3,
  // which is now asked about in its place.
  expect(session.state).toMatchObject({ plate: '06 DEF 456', recognitionState: 'running', recognition: undefined });
  session.startRetake('k2');
  session.addShot('4');
  // The dashboard was replaced, and nothing is known yet of the new photo, so the kilometres and
  // lights go at once.
  expect(session.state).toMatchObject({ km: undefined, kmSource: undefined, warningLights: [] });
  session.deleteShot('k3');
  // This answer arrives after photo 3 was deleted, and must not bring its vehicle back.
  await recognize('3', { knownVehicle: Vehicle.fromJson({ plate_display: '06 DEF 456' }) });
  expect(session.state).toMatchObject({ plate: undefined, recognitionState: 'idle', recognition: undefined });
  expect(asked()).toEqual(['prepare 4']);
});

test('a vehicle that is known is not looked for, and one that is not recognised is not looked for again', async () => {
  const knownLater = begin();
  // Here the vehicle becomes known after the session has begun, which has to stop the search just
  // as knowing it from the start does.
  knownLater.session.completeVehicle(Vehicle.fromJson({ id: 7 }));
  for (const known of [begin('car', Vehicle.fromJson({ id: 7 })), knownLater]) {
    known.session.addShot('1');
    await known.prepare('1', { result: plate('34 ABC 123') });
    await known.classify('1', { view: 'front' });
    // The plate read from the photo isn't kept either: it is stored only while a vehicle is being
    // looked for.
    expect([known.asked(), known.session.state.plate]).toEqual([[], undefined]);
  }

  const { session, asked, prepare, classify, fail } = begin();
  session.addShot('1');
  await prepare('1');
  await classify('1', { view: 'front' });
  await fail('recognize 1', new Error('a fault'));
  expect(session.state.recognitionError).toBe('Şu an tanınamadı, bilgileri elle yazabilirsiniz.');
  // A new label has the session go through its photos again; the failed one must not be asked
  // about a second time.
  session.setView('k1', 'frontRight');
  expect(asked()).toEqual([]);
});

test('damage is asked about until its part is known; on motorcycles there are no parts', async () => {
  for (const [kind, suggestion, pending] of [
    ['car', 'Sağ ön kapı?', 1],
    ['motorcycle', undefined, 0],
  ] as const) {
    const { session, prepare, classify } = begin(kind);
    // Marks the next photo as damage by the user's word, so the server's answer adds only a
    // suggestion for the part.
    session.toggleDamageNext();
    session.addShot('1');
    await prepare('1');
    await classify('1', { view: 'closeup', damage_zone: 'sag_on_kapi' });
    const shot = session.shots[0]!;
    expect([session.suggestionText(shot), session.pendingDamages.length]).toEqual([suggestion, pending]);
    expect(session.needsAttention(shot)).toBe(kind === 'car');
    session.confirmZone('k1', 'sag_on_kapi');
    // The number pending before serves again: on the car the one damage is now confirmed, on the
    // motorcycle confirmZone does nothing and 0 remains.
    expect(session.confirmedDamages).toHaveLength(pending);
  }
});
