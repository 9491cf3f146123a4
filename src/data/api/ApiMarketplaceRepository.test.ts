/*
 * Tries the showcase repository against the demo server: what it sends, which errors it raises,
 * and how it recognises uploads whose reply was lost. The repository is shared by the tests, while
 * each test signs in anew for its own world and network. Switches on `network` make requests fail,
 * lose replies or answer with a fixed body.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { MessageError, StateError } from '~/core/utils/errors';
import { ShowcaseValidationError } from '~/domain/entities/ShowcaseValidationError';
import { signIn } from '~/testing/session';
import { ApiMarketplaceRepository } from './ApiMarketplaceRepository';

const marketplace = new ApiMarketplaceRepository();

test('only what was changed is sent, and the place always whole', async () => {
  const { world } = await signIn();
  // Two of the four place fields are given, yet all four are sent: the blank one and the two not
  // given go out as null.
  await marketplace.updateProfile({ establishment: { foundedYear: 2001, addressBlock: ' ' } });
  const place = { founded_year: 2001, address_block: null, address_unit: null, address_hint: null };
  expect(world.requests.at(-1)!.body).toStrictEqual(place);
  const profile = await marketplace.updateProfile({ services: ['Fren'], phonePublic: false });
  expect(world.requests.at(-1)!.body).toStrictEqual({ services: ['Fren'], phone_public: false });
  // The founding year from the first update survives a second one that did not mention it.
  expect(profile).toMatchObject({ services: ['Fren'], foundedYear: 2001, about: expect.stringContaining('Ümraniye') });
});

// Three ways to fail: a 422 with field errors gives the first filled field's first text, a 422
// without any gives the server's message, and a 500 stays an HTTP error even though its body names
// a field.
test.each<[number, object, Error]>([
  [
    422,
    { message: 'The given data was invalid.', errors: { about: ['Çok uzun.', 'x'], services: [] } },
    new ShowcaseValidationError('Çok uzun.', {}),
  ],
  [422, { message: 'Vitrin incelemede.', errors: {} }, new StateError('Vitrin incelemede.')],
  [500, { message: 'x', errors: { about: ['y'] } }, new HttpError('badResponse', { status: 500 })],
])('a %i with %j', async (status, reply, error) => {
  const { network } = await signIn();
  network.intercept = () => Response.json(reply, { status });
  // Only name and message are compared, so the empty field map in the first case does not matter.
  await expect(marketplace.updateProfile({ about: '' })).rejects.toMatchObject({
    name: error.name,
    message: error.message,
  });
});

test('pictures are added, put in order and taken away', async () => {
  await signIn();
  const add = (name: string) => marketplace.uploadShowcasePhoto(new File(['x'], name, { type: 'image/png' }), name);
  const [first, second] = [await add('a.png'), await add('b.png')];
  // The second picture is put first; once it is deleted, the remaining one is the cover.
  await marketplace.reorderShowcasePhotos([second.url, first.url]);
  expect((await marketplace.getProfile())?.photos).toEqual([second.url, first.url]);
  await marketplace.deleteShowcasePhoto(second.id!);
  expect((await marketplace.getProfile())?.photoItems).toMatchObject([{ id: first.id, isCover: true }]);
  await expect(marketplace.deleteShowcasePhoto('..')).rejects.toThrow(MessageError);
});

test('a picture that never arrived is not taken for one that did', async () => {
  const { network, world } = await signIn();
  const add = (content: string) =>
    marketplace.uploadShowcasePhoto(new File([content], 'a.jpg', { type: 'image/jpeg' }), 'a.jpg');
  // While `down`, the picture does not reach the server. The next upload then succeeds, and the
  // repeated `first` must not mistake that newer picture for its own.
  network.down = true;
  await expect(add('first')).rejects.toThrow();
  network.down = false;
  await add('second');
  await add('first');
  // While `deaf`, the picture arrives but the reply does not. Adding it again must not store it
  // twice, which the list of files at the end proves.
  network.deaf = true;
  await expect(add('third')).rejects.toThrow();
  network.deaf = false;
  await add('third');
  const files = await Promise.all(world.showcasePhotos.map(({ file }) => file?.text()));
  expect(files).toEqual(['second', 'first', 'third']);
});

test('a site is asked for by its number or its name; a place without coordinates is none', async () => {
  const { network, world } = await signIn();
  const asked = await marketplace.requestIndustrialSite(' ', 1);
  // The blank block label is sent as null, and with a number given no name is sent.
  expect(world.requests.at(-1)!.body).toStrictEqual({ industrial_site_id: 1, block_label: null });
  expect(asked).toMatchObject({ status: 'pending', siteName: 'Kadıköy Oto Sanayi Sitesi' });
  await marketplace.withdrawIndustrialSite();
  expect(await marketplace.getIndustrialSite()).toBeUndefined();
  await expect(marketplace.requestIndustrialSite('', undefined, '')).rejects.toThrow('Listeden bir site seçin');
  // A latitude without a longitude is treated like no place at all.
  network.intercept = () => Response.json({ data: { candidate: { lat: 41 } } });
  await expect(marketplace.locateFromAddress()).rejects.toEqual(new MessageError('Adresinizden konum bulunamadı.'));
});
