import { expect, test } from 'vitest';
import { readCodes } from '~/core/reading/readCodes';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';
import { memoryLauncher } from '~/testing/memoryPlatform';
import { renderInApp } from '~/testing/renderInApp';
import { ReferralInviteQrCard } from './ReferralInviteQrCard';
// Its code is there before the first test begins to wait for it.
import './ReferralScreen';

test('the drawn code is one that a camera reads', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/referrals' });
  const square = screen.getByRole('img', { name: 'AYDIN34 davet karekodu' });
  // A canvas paints nothing from a picture that has not loaded yet, so the drawing below has to
  // wait for this.
  await expect.poll(() => square.element().querySelector('img')?.complete).toBe(true);
  const picture = square.element().querySelector('img')!;
  const canvas = new OffscreenCanvas(320, 320);
  const pen = canvas.getContext('2d')!;
  // A new canvas is transparent. The white ground also leaves a light margin of 20 pixels around
  // the code (20 + 280 + 20 = 320), which QR readers need to find its edges.
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, 320, 320);
  pen.drawImage(picture, 20, 20, 280, 280);
  // A frame made from a canvas must be given a timestamp. Its value does not matter here.
  const frame = new VideoFrame(canvas, { timestamp: 0 });
  expect(await readCodes(frame, 'qr')).toEqual([expect.stringMatching(/\/indir\?ref=AYDIN34$/)]);
  // A VideoFrame holds on to its pixels until it is closed.
  frame.close();
});

test('a code is sent once, as typed; after a lost reply the page shows that it counted', async () => {
  const { screen, world, network, backend, atRest } = await startApp({ as: 'owner', at: '/referrals' });
  const field = screen.getByRole('textbox', { name: 'Davet (referans) kodu' });
  const save = screen.getByRole('button', { name: 'Kodu kaydet' });
  // A function and not a list, so that each call looks at the requests made up to then.
  const sent = () => world.requests.filter(({ path }) => path.endsWith('/apply-code')).map(({ body }) => body);

  await field.fill('   ');
  await save.click();
  await expect.element(screen.getByText('Davet kodunu yazın.')).toBeVisible();
  // Without this wait the empty list below would prove little, as a request might still be on its
  // way.
  await atRest();
  expect(sent()).toEqual([]);

  await field.fill('yok 1');
  // Two quick clicks must end in one request. The blank is gone from its body, but the small
  // letters stay: 'yok 1' is sent as 'yok1'.
  await save.dblClick();
  await expect.element(screen.getByText('Bu davet kodu geçerli değil.')).toBeVisible();
  // A refused code stays in the field, so that the user can correct it.
  await expect.element(field).toHaveValue('yok 1');
  expect(sent()).toEqual([{ code: 'yok1' }]);

  // The backend handles the request in full before the reply is replaced by the error that fetch
  // gives for a broken connection. So the code has counted, though the page is told that sending
  // failed.
  network.intercept = (request) =>
    request.url.endsWith('/apply-code')
      ? Promise.resolve(backend.fetch(request)).then(() => Promise.reject(new TypeError('Failed to fetch')))
      : undefined;
  // Blanks and the dotted Turkish İ are typed on purpose: the page must come to show YILDIZ34.
  await field.fill(' YİLDİZ 34');
  await save.click();
  await expect.element(screen.getByText(/^Kod: YILDIZ34\. Davet koşulları/)).toBeVisible();
  await expect.element(field).not.toBeInTheDocument();
});

test('nobody can send a code again before the page knows that it counted', async () => {
  const { screen, network } = await startApp({ as: 'owner', at: '/referrals' });
  await screen.getByRole('textbox', { name: 'Davet (referans) kodu' }).fill('YILDIZ34');
  // A promise that never settles keeps the overview from arriving after the code is accepted. The
  // button must go on the strength of the accepted code alone.
  network.intercept = ({ url }) => (url.endsWith('/referrals/me') ? new Promise(() => {}) : undefined);
  const save = screen.getByRole('button', { name: 'Kodu kaydet' });
  await save.click();
  await expect.element(screen.getByText('Davet kodu uygulandı.')).toBeVisible();
  await expect.element(save).not.toBeInTheDocument();
});

test('the staff sees the code and the balance, and nothing that is the owner’s', async () => {
  const { screen, phone } = await startApp({ as: 'employee', at: '/referrals' });
  await expect.element(screen.getByText('450 Puan')).toBeVisible();
  await expect.element(screen.getByText('Çınar Oto Klima')).toBeInTheDocument();
  // These texts belong to the shop showcase, the card for entering a code and the owner's view of
  // the points.
  for (const owners of ['Puanla Neler Alınır?', 'Davet Kodunuz Var mı?', "Hediye Dükkanı'nda kullanın"]) {
    await expect.element(screen.getByText(owners)).not.toBeInTheDocument();
  }
  await screen.getByRole('button', { name: 'Kopyala' }).click();
  expect(phone.copied).toEqual(['AYDIN34']);
});

test('a text that WhatsApp does not take is copied', async () => {
  const { screen, phone } = await startApp({ as: 'owner', at: '/referrals' });
  // The launcher can be swapped after the app has started, because sharing looks it up on the
  // platform at the moment of the tap.
  installPlatform({ urlLauncher: memoryLauncher(async () => false) });
  // This button and the one tapped further down differ only in the case of one letter, so both
  // need exact matching.
  await screen.getByRole('button', { name: 'WhatsApp ile Paylaş', exact: true }).click();
  await expect.element(screen.getByText(/^WhatsApp açılamadı; davet metni kopyalandı/)).toBeVisible();
  expect(phone.copied).toEqual([expect.stringContaining('Kaydolurken AYDIN34 kodumu yazabilirsin: http')]);
  await screen.getByRole('button', { name: 'WhatsApp ile paylaş', exact: true }).click();
  await expect.element(screen.getByText('WhatsApp açılamadı.', { exact: true })).toBeVisible();
  // The neighbour card reports the failure but copies nothing, so the count stays at the one text
  // from before.
  expect(phone.copied).toHaveLength(1);
});

test('a phone that hands links over does so for as long as the code is there', async () => {
  // Stands for the link that the phone is offering at the moment. Undefined means none.
  let offered: string | undefined;
  const proximityShare = {
    isSupported: async () => true,
    setLink: async (link: string) => {
      offered = link;
      return true;
    },
    clear: async () => {
      offered = undefined;
    },
  };
  const restore = installPlatform({ proximityShare });
  const { screen } = await renderInApp(<ReferralInviteQrCard code="AYDIN34" />);
  // The hint appears once setLink has answered true, so the link is known to be set from here on.
  await expect.element(screen.getByText(/^iPhone'unuzu/)).toBeVisible();
  expect(offered).toMatch(/ref=AYDIN34$/);
  await screen.unmount();
  // The link is withdrawn in a promise callback after the unmount, not during it, hence the poll.
  await expect.poll(() => offered).toBeUndefined();
  restore();
});
