/*
 * Runs the flow from the camera to the upload and checks what the server receives, whether the
 * photo is still on the phone and which traces are left. start signs in, puts one drawn photo and
 * the text to be read from it on the phone, and collects the recognition requests; a test then
 * changes the platform, the phone or the network before it calls run. The first test reads the
 * drawn photo with the browser's own reader and face detector, and uses them again on what was
 * sent.
 */
import { expect, test } from 'vitest';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import type { OcrLine } from '~/core/reading/OcrLine';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { installPlatform, platform } from '~/platform';
import { openBrowserFaceDetector } from '~/platform/faceDetector';
import { readLocalFile } from '~/platform/localFile';
import { type OpenTextRecognizer, openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { drawFace } from '~/testing/drawFace';
import { signIn } from '~/testing/session';
import { singleReadPlate } from './PlatePhotoScan';
import { vehicleRecognitionFlowProvider } from './VehicleRecognitionFlow';

/** A car's rear with its plate and badge, a dealer's number, the owner's in small print, and its driver beside it. */
function takePhoto(plate: string): Promise<Blob> {
  const canvas = new OffscreenCanvas(1920, 1440);
  const context = canvas.getContext('2d')!;
  const write = (text: string, size: number, x: number, y: number) => {
    context.font = `bold ${size}px sans-serif`;
    context.fillText(text, x, y);
  };
  context.fillStyle = '#9ab';
  context.fillRect(0, 0, 1920, 1440);
  context.fillStyle = 'white';
  context.fillRect(500, 900, 600, 130);
  context.fillStyle = 'black';
  write(plate, 100, 520, 1000);
  write('TDI', 90, 1100, 700);
  write('0224 555 12 34', 50, 560, 1150);
  // Scaled from 1920 to 1568 pixels, this is only about seven pixels high, so the first test also
  // reads this corner enlarged.
  write('0532 111 22 33', 9, 200, 1250);
  drawFace(context, 1600, 400, 300);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 });
}

/** The corner with the small print, four times as large. */
async function magnified(photo: Blob): Promise<Blob> {
  const canvas = new OffscreenCanvas(800, 400);
  // The cut is measured on the sent photo, 1568 wide: what was drawn at 200, 1250 lies near 163,
  // 1021 there, inside the 200 by 100 taken from 100, 970.
  canvas.getContext('2d')!.drawImage(await createImageBitmap(photo), 100, 970, 200, 100, 0, 0, 800, 400);
  return canvas.convertToBlob();
}

/**
 * The box is the white plate that takePhoto paints.
 */
const line = (text: string): OcrLine => ({ text, box: { left: 500, top: 900, right: 1100, bottom: 1030 } });

/** A phone that takes one photo, and a server that notes what it is sent. */
async function start({ plate = '34 ABC 123' } = {}) {
  const session = await signIn();
  const { phone, network, container } = session;
  const address = await platform.temporaryFiles.write(await takePhoto(plate));
  phone.pictures.push(address);
  phone.textOnPictures.push(line(plate));
  const sent: FormData[] = [];
  // The form is noted before the request goes on, and the undefined result leaves the answer to
  // the test server.
  network.intercept = async (request) => {
    if (request.url.endsWith('/vehicles/recognize')) sent.push(await request.formData());
    return undefined as unknown as Response;
  };
  // Without a business the flow skips the lookup by plate, and a known vehicle's photo would be
  // sent after all.
  await expect.poll(() => container.read(currentBusinessProvider)).toBeDefined();
  const flow = container.read(vehicleRecognitionFlowProvider);
  // Breadcrumbs are shared, so those of the sign-in and of earlier tests must not be counted.
  const before = CrashReporter.breadcrumbs.length;
  const traces = () => CrashReporter.breadcrumbs.slice(before).map(({ message, data }) => ({ message, ...data }));
  const isPhotoLeft = () => readLocalFile(address).then(Boolean, () => false);
  return { ...session, flow, sent, traces, isPhotoLeft };
}

test('what leaves the phone shows the vehicle, and nothing that tells whose it is', async () => {
  const { flow, sent, isPhotoLeft } = await start();
  // This replaces the prepared text, so the plate, the badge and the face have to be found in the
  // drawn pixels.
  installPlatform({ openTextRecognizer: openBrowserTextRecognizer, openFaceDetector: openBrowserFaceDetector });
  const outcome = await flow.run('car');
  expect(outcome).toMatchObject({ plateScan: { display: '34 ABC 123' }, recognition: { isVehicle: true } });
  expect(await isPhotoLeft()).toBe(false);

  const photo = sent[0]!.get('photo') as File;
  // The badge is the one text that may be seen, and it is also sent as a hint.
  expect(sent[0]!.getAll('hints[]')).toEqual(['TDI']);
  const [reader, detector] = [platform.openTextRecognizer('everything'), platform.openFaceDetector()];
  const stillRead = [...(await reader.read(photo)), ...(await reader.read(await magnified(photo)))];
  // TDI appears once, from the whole photo; the enlarged corner must add nothing, or the owner's
  // number could still be read.
  expect([stillRead.map(({ text }) => text), await detector.find(photo)]).toEqual([['TDI'], []]);
  reader.close();
  detector.close();

  const { width, height } = await createImageBitmap(photo);
  // The longest side shrinks from 1920 to 1568, and 1440 by the same factor to 1176.
  expect([width, height]).toEqual([1568, 1176]);
});

test('a vehicle of the workshop is known by its plate, and no photo is sent', async () => {
  const { flow, sent, traces, isPhotoLeft } = await start({ plate: '34 KLM 482' });
  expect(await flow.run()).toMatchObject({ knownVehicle: { brand: 'Fiat', model: 'Egea' } });
  expect([sent, await isPhotoLeft()]).toEqual([[], false]);
  // run was given no kind, so the trace shows the one that effectiveKind falls back to.
  expect(traces()).toEqual([{ message: 'vehicle_recognition.known_plate', kind: 'car' }]);
});

test("a plate that reads otherwise once it is enlarged is nobody's", async () => {
  const { flow, sent } = await start();
  const openTextRecognizer: OpenTextRecognizer = (interest) => ({
    warmUp: async () => {},
    // 34 KLM 482 belongs to the workshop's Fiat, so trusting that reading alone would name a
    // vehicle. As the two looks disagree, no single plate remains, and the photo goes to the
    // server instead.
    read: async () => [line(interest === 'plates' ? '34 KLM 462' : '34 KLM 482')],
    close() {},
  });
  installPlatform({ openTextRecognizer });
  const outcome = await flow.run();
  expect([outcome?.knownVehicle, singleReadPlate(outcome?.plateScan), sent.length]).toEqual([undefined, undefined, 1]);
});

test.each(['openTextRecognizer', 'openFaceDetector'] as const)('no photo is sent when %s fails', async (part) => {
  const { flow, sent, isPhotoLeft } = await start();
  const fail = async () => Promise.reject(new Error('out of memory'));
  // One object serves as reader and as detector, so the same failure fits both openers. A plain
  // Error is neither a connection error nor a VehicleRecognitionException, so during reports it as
  // unavailable.
  installPlatform({ [part]: () => ({ read: fail, find: fail, close() {} }) });
  await expect(flow.run()).rejects.toMatchObject({ failure: 'unavailable' });
  expect([sent, await isPhotoLeft()]).toEqual([[], false]);
});

test('no photo is sent when what was read lies outside it', async () => {
  const { flow, phone, sent, traces } = await start();
  // On a width of 1920 a box may reach 98 pixels beyond the edge, to 2018; this one ends at 2100.
  phone.textOnPictures.push({ text: 'Yıldız Oto', box: { left: 1900, top: 0, right: 2100, bottom: 50 } });
  await expect(flow.run()).rejects.toMatchObject({ failure: 'notMasked' });
  expect(sent).toEqual([]);
  expect(traces()).toEqual([
    { message: 'vehicle_recognition.mask_refused', reason: 'boxOutOfFrame' },
    { message: 'vehicle_recognition.failed', stage: 'prepare', reason: 'notMasked' },
  ]);
});

test('without a connection the user writes the details', async () => {
  const { flow, network, traces } = await start();
  // The connection is cut only now, since start needs it to sign in.
  network.down = true;
  await expect(flow.run()).rejects.toMatchObject({ failure: 'offline' });
  // The failed lookup does not end the run: it counts as an unknown vehicle, the photo is still
  // prepared, and only the upload rejects.
  expect(traces()).toEqual([
    { message: 'vehicle_recognition.lookup_failed', reason: 'offline' },
    { message: 'vehicle_recognition.failed', stage: 'upload', reason: 'offline' },
  ]);
});

test('nothing happens when no photo is taken', async () => {
  const { flow, phone, traces } = await start();
  // start has already put a photo there; without it the camera yields none, and run returns before
  // it scans or leaves a trace.
  phone.pictures.length = 0;
  expect([await flow.run(), traces()]).toEqual([undefined, []]);
});
