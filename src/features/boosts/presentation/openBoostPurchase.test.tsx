/*
 * Drives the purchase of ads through the running app against a demo backend. `openPackages` starts
 * the app as an owner with extra points and shows the `Packages` buttons, each of which calls
 * `openBoostPurchase`; the tests then press through the sheets as a member would. They check both
 * the words on screen and what the demo world has recorded, covering a lost reply, a campaign with
 * a picture and a full queue.
 */
import { expect, test } from 'vitest';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { BoostPackage } from '~/domain/entities/BoostPackage';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { rewardPointsProvider } from '~/features/providers/rewards';
import { platform } from '~/platform';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
import { myBoostsProvider } from '../boostProviders';
import { openBoostPurchase } from './openBoostPurchase';

/** A button for every package, each with some of it changed. */
function Packages({ changed }: { changed?: Partial<BoostPackage> }) {
  // `changed` is spread over each package one level deep, so a changed `queue` replaces the whole
  // queue object and not just its state.
  const context = useAppContext();
  const business = useWatch(currentBusinessProvider);
  const balance = useWatch(rewardPointsProvider, ({ value }) => value?.balance);
  const packages = useWatch(myBoostsProvider, ({ value }) => value?.packages) ?? [];
  // A balance of 0 still shows the buttons; only one that has not loaded yet holds them back.
  if (!business || balance === undefined) return null;
  return packages.map((offered) => (
    <button
      key={offered.code}
      type="button"
      onClick={() => void openBoostPurchase(context, { offered: { ...offered, ...changed }, balance, business })}
    >
      {offered.name}
    </button>
  ));
}

async function openPackages(changed?: Partial<BoostPackage>) {
  const world = demoWorld();
  // Copies the first entry with 500 points and puts it in front, so the owner can afford the 720
  // points ordered below. The demo world must hold at least one entry for this.
  world.points.unshift({ ...world.points[0]!, points: 500, available_at: null });
  const app = await startApp({ as: 'owner', at: '/loyalty', world });
  void app.router.show(<Packages changed={changed} />);
  const press = (name: string) => app.screen.getByRole('button', { name, exact: true }).click();
  const confirm = async () => {
    // The order goes through only when the boxes of the confirmation are ticked, so each one found
    // is clicked before "Onayla".
    for (const box of await app.screen.getByRole('checkbox').all()) await box.click();
    await press('Onayla');
  };
  // `spent` filters the world anew at every call, so it sees spending that happened after the app
  // was opened.
  return { ...app, press, confirm, spent: () => world.points.filter(({ reason }) => reason === 'boost_spend') };
}

test('an order whose reply was lost is settled, whatever lies between, and paid once', async () => {
  const { screen, network, backend, press, confirm, spent } = await openPackages();
  // Replaces the answer to POST requests only; for others the interceptor gives undefined, so
  // pages can still load their data.
  const onPost = (answer: (request: Request) => Promise<Response>) => {
    network.intercept = (request) => (request.method === 'POST' ? answer(request) : undefined);
  };
  const retry = screen.getByRole('button', { name: 'Tekrar dene' });
  await press('İlçende öne çık');
  await press('2 hafta · 720 puan (%10 indirim)');
  await press('Puanla Al');
  // The backend carries the order out first and only then is its reply swapped for a 504. The
  // points are thus already spent while the app can't know it.
  onPost((request) => backend.fetch(request).then(() => new Response('', { status: 504 })));
  await confirm();
  await expect.element(retry).toBeVisible();
  await press('Vazgeç');

  // By now the points that are left would not do for it.
  await press('İlçende öne çık');
  await expect.element(screen.getByText(/^Önceki denemenizin sonucu alınamadı\. Tekrar denerseniz/)).toBeVisible();
  // The earlier order was for two weeks and is still unsettled, so the choice is fixed and another
  // duration can't be picked.
  await expect.element(screen.getByRole('button', { name: '1 hafta · 400 puan' })).toBeDisabled();
  await retry.click();
  // Leaving the confirmation counts as not agreeing. The order stays unsettled, and the message
  // about the two boxes comes with the hint to try again.
  await screen.getByRole('dialog', { name: 'Satın alma onayı' }).getByRole('button', { name: 'Vazgeç' }).click();
  await expect.element(screen.getByText(/^Satın almak için iki onay kutusunu da işaretleyin\. Tekrar/)).toBeVisible();
  // This 429 is given without asking the backend at all, so it says nothing about the first order,
  // which must remain open to a retry.
  onPost(async () => new Response('{}', { status: 429 }));
  await retry.click();
  await confirm();
  await expect.element(screen.getByText(/^Çok fazla deneme yaptınız\..* Tekrar denerseniz/)).toBeVisible();
  network.intercept = undefined;
  await retry.click();
  await confirm();
  await expect.element(screen.getByText('Reklamınız başladı; birkaç saniye içinde sitede görünür.')).toBeVisible();
  // Exactly one entry of -720 proves that the last retry, which did reach the backend, settled the
  // first order and did not pay a second time.
  expect(spent()).toMatchObject([{ points: -720 }]);
});

test('a campaign that promises a discount needs the earlier price, and may have a picture of its own', async () => {
  const { screen, world, phone, press, confirm } = await openPackages();
  const canvas = new OffscreenCanvas(1200, 400);
  // Some browsers refuse to turn an offscreen canvas into a blob before it has a context, so one
  // is requested though nothing is drawn.
  canvas.getContext('2d');
  phone.pictures.push(await platform.temporaryFiles.write(await canvas.convertToBlob({ type: 'image/jpeg' })));
  await press('Kampanya duyurusu');
  await screen.getByRole('textbox', { name: 'Kampanya başlığı' }).fill(' Bu hafta %20 indirim ');
  await screen.getByRole('textbox', { name: 'Kampanya metni' }).fill('Klima bakımında');
  await press('Görsel seç (galeriden)');
  // At 1200 by 400 the picture is 3:1, wider than the 1.91:1 limit. That only warns: the order
  // below still goes through with it.
  await expect.element(screen.getByText(/^Oran 4:5 – 1\.91:1 dışında/)).toBeVisible();
  await press('Puanla Al');
  await expect.element(screen.getByText(/^Metinde indirim iddiası var/)).toBeVisible();
  await screen.getByRole('textbox', { name: /^İndirimden önceki fiyat/ }).fill('1.500');
  await press('Puanla Al');
  await confirm();
  await expect.element(screen.getByText(/^Reklamınız alındı; görseliniz onaylanınca başlar/)).toBeVisible();
  // The blanks around the title are gone, and "1.500" has been read in the Turkish way, with the
  // dot as thousands separator, as 1500.
  const campaign = { title: 'Bu hafta %20 indirim', text: 'Klima bakımında', previous_price: 1500 };
  expect(world.boosts[0]?.campaign).toEqual(campaign);
});

test('behind a full queue only another district can be had', async () => {
  const { screen, press } = await openPackages({ queue: { state: 'full' } });
  const buy = screen.getByRole('button', { name: 'Puanla Al' });
  await press('İlçende öne çık');
  await expect.element(screen.getByText(/Aynı ilden ek ilçe seçebilirsiniz\.$/)).toBeVisible();
  // The workshop's own district is full, so buying stays off until an extra district is picked
  // below.
  await expect.element(buy).toBeDisabled();
  await screen.getByRole('button', { name: /^Hangi ilçede öne çıkalım/ }).click();
  await screen.getByText('Adalar (ek ilçe)').click();
  await expect.element(buy).toBeEnabled();
  await expect.element(screen.getByText(/^Ravelo onaylayınca başlar; .* Seçtiğiniz ilçede/)).toBeVisible();
});
