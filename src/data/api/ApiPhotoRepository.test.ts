/*
 * Follows photos from the camera's local file through upload, display, pairing and deletion
 * against a simulated server. Most tests sign in and then compare the repository's results with
 * the recorded requests or the stored photos. The last one checks the entity's reading of JSON
 * alone.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { MessageError } from '~/core/utils/errors';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { signIn } from '~/testing/session';
import { ApiIntelligenceRepository } from './ApiIntelligenceRepository';
import { ApiPhotoRepository } from './ApiPhotoRepository';

const photos = new ApiPhotoRepository();

/** A photo as the camera leaves it. */
function taken(more: Partial<VehiclePhoto>): VehiclePhoto {
  // An object URL over a small blob plays the camera's file; its content is compared again after
  // the upload.
  const localPath = URL.createObjectURL(new Blob(['a picture'], { type: 'image/jpeg' }));
  // The overrides come last, so a test can also take the local path away by passing undefined.
  return { ...VehiclePhoto.fromJson({ vehicle_id: 7, category: 'right_side' }), localPath, ...more };
}

// The order id decides the address. Only photos of an order say whether the customer may see them,
// as '1' or '0'; for a vehicle the field is not sent even when it is set.
test.each([
  [
    'an order that the customer does not see',
    { serviceOrderId: '100', isShareable: false },
    '/api/service-orders/100/photos',
    { caption: '', is_shareable: '0' },
  ],
  [
    'an order that the customer sees',
    { serviceOrderId: '100', isShareable: true, caption: 'Çizik' },
    '/api/service-orders/100/photos',
    { caption: 'Çizik', is_shareable: '1' },
  ],
  ['a vehicle', { isShareable: true }, '/api/vehicles/7/photos', { caption: '' }],
])('a photo of %s', async (_, more, path, fields) => {
  const { network, world } = await signIn();
  let form: Promise<FormData> | undefined;
  network.intercept = (request) => {
    form = request.formData();
    // Returning undefined lets the request go on to the simulated server, so the form can be read
    // and the photo is still stored.
    return undefined;
  };
  const takenAt = Temporal.PlainDate.from('2025-03-05');
  const stored = await photos.addPhoto(taken({ ...more, takenAt }));
  // The file is taken out of the fields because its content has to be read asynchronously.
  const { file, ...sent } = Object.fromEntries(await form!);
  expect(await (file as File).text()).toBe('a picture');
  // The date alone is sent as the start of that day in local time, three hours ahead of UTC:
  // midnight on 5 March is 21:00 on 4 March.
  expect(sent).toEqual({ category: 'right_side', taken_at: '2025-03-04T21:00:00.000Z', ...fields });
  expect([world.requests[0]!.path, stored.syncStatus, stored.category]).toEqual([path, 'synced', 'rightSide']);
});

test('an uploaded photo can be shown by an image tag, which sends no token', async () => {
  const { backend } = await signIn();
  const { url } = await photos.addPhoto(taken({}));
  const [shown] = await photos.getPhotos(undefined, { vehicleId: '7' });
  expect(shown!.url).toBe(url);
  // Fetches the address directly, without the repository and its token, as an image tag would.
  const picture = await backend.fetch(new Request(url!));
  expect([picture.headers.get('Content-Type'), await picture.text()]).toEqual(['image/jpeg', 'a picture']);
});

test('nothing is sent where there is nothing to ask for or to upload', async () => {
  const { world } = await signIn();
  const known = taken({ localPath: undefined });
  // Without a local file the very same object comes back and no upload is tried.
  expect(await photos.addPhoto(known)).toBe(known);
  expect(await photos.getPhotos()).toEqual([]);
  const gone = taken({});
  // Once revoked, the address no longer leads to a file, so the upload fails with a message before
  // any request is made.
  URL.revokeObjectURL(gone.localPath!);
  await expect(photos.addPhoto(gone)).rejects.toBeInstanceOf(MessageError);
  expect(world.requests).toEqual([]);
});

test('two photos of an order become a pair and part again', async () => {
  const { world } = await signIn();
  const orderId = String(world.photos.find(({ pair_key }) => !pair_key)!.service_order_id);
  const [a, b] = (await photos.getPhotos(orderId, { vehicleId: '1' })).filter(({ pairKey }) => !pairKey);
  await photos.pairPhotos(orderId, a!.id, b!.id);
  // The first id is the photo before the repair and the second the one after it, sent as numbers
  // although the entities hold text.
  expect(world.requests.at(-1)!.body).toStrictEqual({ before_photo_id: Number(a!.id), after_photo_id: Number(b!.id) });

  const find = async (id: string) => (await photos.getPhotos(orderId)).find((photo) => photo.id === id);
  const before = await find(a!.id);
  expect([before?.category, (await find(b!.id))?.category]).toEqual(['beforeRepair', 'afterRepair']);
  // A pair is undone by its key, which the server gave it, so the photo had to be read again after
  // pairing.
  await photos.unpairPhotos(before!.pairKey!);
  expect((await find(a!.id))?.pairKey).toBeUndefined();
});

// A pair needs both halves. Deleting one, or giving it a category other than before or after, has
// to clear the key on the remaining photo as well.
test.each([
  ['is deleted', (id: string) => photos.deletePhoto(id)],
  ['shows something else', (id: string) => new ApiIntelligenceRepository().applyCategory(id, 'rear')],
])('a photo whose other half %s can be paired again', async (_, lose) => {
  await signIn('owner');
  const paired = async () => (await photos.getPhotos('101')).filter(({ pairKey }) => pairKey);
  const [after, before] = await paired();
  expect([after?.category, before?.category]).toEqual(['afterRepair', 'beforeRepair']);
  await lose(before!.id);
  expect(await paired()).toEqual([]);
});

test('a refusal reaches the screen as the request that failed', async () => {
  const { world } = await signIn('employee');
  // The refusal keeps its HTTP status of 422 instead of being turned into a sentence.
  const { id } = world.photos.find(({ category }) => category === 'document')!;
  await expect(photos.setPhotoShareable(String(id), true)).rejects.toMatchObject({ status: 422 });
  await expect(photos.pairPhotos('101', String(id), String(id))).rejects.toBeInstanceOf(HttpError);
});

// A number as order id becomes text, but 1 does not count as true, so such a photo stays hidden
// from the customer. Category names are matched with their case, and an unknown or missing one
// becomes other.
test.each([
  [
    { service_order_id: 15, is_shareable: 1 },
    { serviceOrderId: '15', isShareable: false, category: 'other' },
  ],
  [{ category: 'RIGHT_SIDE' }, { serviceOrderId: undefined, category: 'other' }],
])('a photo from %j', (json, photo) => {
  expect(VehiclePhoto.fromJson(json)).toMatchObject(photo);
});
