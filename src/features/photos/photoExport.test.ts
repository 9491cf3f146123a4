import { expect, test } from 'vitest';
import { Container } from '~/core/container';
import type { AppContext } from '~/core/router';
import { AppRouter } from '~/core/router/AppRouter';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { sendByFetch } from '~/testing/sendByFetch';
import { photoExportFileName } from './photoExportFileName';
import { canTogglePhotoShare, photoVisibleToCustomer } from './photoSharing';
import { ShareSheetPhotoExporter } from './ShareSheetPhotoExporter';

const photo = (fields: Partial<VehiclePhoto>): VehiclePhoto => ({ ...VehiclePhoto.fromJson({}), id: '9', ...fields });

test.each([
  [{ id: 'ph_9', url: 'https://x.example/a.b/1.PNG?w=3.heic' }, '34 ABC 123', 'ravelo-34ABC123-ph_9.png'],
  [{ localPath: '/tmp/1.jpeg', url: 'https://x.example/1.png' }, undefined, 'ravelo-9.jpg'],
  [{ id: '../:9', url: 'https://x.example/1.gif' }, 'ığ-06 x', 'ravelo-I06X-9.jpg'],
  [{ url: 'https://x.example/constructor' }, ' ', 'ravelo-9.jpg'],
])('%j of %j is handed over as %s', (fields, plate, name) => {
  expect(photoExportFileName(photo(fields), plate)).toBe(name);
});

test.each([
  [{ serviceOrderId: '1', category: 'damage' }, true],
  [{ serviceOrderId: '1', category: 'document' }, false],
  [{ serviceOrderId: '', category: 'damage' }, false],
  [{ category: 'damage' }, false],
] as const)('whether a customer may see %j: %s', (fields, may) => {
  expect(canTogglePhotoShare(photo(fields))).toBe(may);
  expect(photoVisibleToCustomer(photo({ ...fields, isShareable: true }))).toBe(may);
  expect(photoVisibleToCustomer(photo(fields))).toBe(false);
});

const context: AppContext = {
  container: new Container(),
  router: new AppRouter({ routes: [], notFound: () => null }),
  messenger: new SnackMessenger(),
  mounted: true,
};

/** With a host that answers like this. */
function start(answer: () => Response) {
  const phone = installMemoryPlatform();
  const asked: Request[] = [];
  const exporter = new ShareSheetPhotoExporter({
    transport: sendByFetch(async (...request) => {
      asked.push(new Request(...request));
      return answer();
    }),
  });
  return { phone, asked, exporter };
}

test('a photo that has left the phone is fetched without the token and handed over under its name', async () => {
  const { phone, asked, exporter } = start(() => new Response('picture'));
  const url = 'https://photos.example/9.webp';
  await exporter.share(context, photo({ url, localPath: 'blob:nodedata:gone' }), { plate: '34 ABC 123' });
  const [{ file } = {}] = phone.shared;
  expect([file?.name, file?.type, await file?.text()]).toEqual(['ravelo-34ABC123-9.webp', 'image/webp', 'picture']);
  expect([asked[0]?.url, asked[0]?.headers.get('Authorization')]).toEqual([url, null]);
});

test.each([
  [{}, 'Fotoğraf henüz yüklenmedi; yüklenince paylaşılabilir.'],
  [{ url: 'https://photos.example/9.jpg' }, 'Fotoğraf indirilemedi. Tekrar deneyin.'],
])('%j without a picture is not handed over', async (fields, says) => {
  const { phone, exporter } = start(() => new Response(''));
  await expect(exporter.share(context, photo(fields))).rejects.toThrow(says);
  expect(phone.shared).toEqual([]);
});
