/*
 * Runs the job pool's pages in a real browser against a test backend and checks both what the
 * member sees and what the backend holds afterwards. Each test gets its page from open, which
 * starts the app, shows the page on the router and adds helpers for pressing buttons, losing
 * replies and counting requests. The photo test draws its own striped picture and measures the
 * contrast of the stored one, to tell covered areas from open ones.
 */
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { JobPoolLeadDetailScreen } from './JobPoolLeadDetailScreen';
import { JobPoolPhotoEditor } from './JobPoolPhotoEditor';
import { JobPoolPostScreen } from './JobPoolPostScreen';

/** The pool is closed in this release, so that no address leads to its pages. */
async function open(page: ReactNode) {
  const app = await startApp({ as: 'owner', at: '/settings' });
  // Waits until the settings are on the screen, so the page is not shown on an app that is still
  // starting.
  await expect.element(app.screen.getByText('Çıkış Yap')).toBeVisible();
  // Not awaited, because the promise of show settles with the result of the page, while the test
  // needs it open.
  void app.router.show(page);
  // Takes the first match, as a page can hold several buttons of one name, such as one for each
  // offer.
  const press = (name: string | RegExp) => app.screen.getByRole('button', { name, exact: true }).first().click();
  /** From now on the backend does what it is asked, and nobody hears of it. */
  const loseReplies = () => {
    // Reads pass through as usual. Anything else is carried out by the backend first, and only
    // then is its reply replaced by a 502, so the page sees a failure although the change was
    // made.
    app.network.intercept = async (request) => {
      if (request.method === 'GET') return undefined;
      await app.backend.fetch(request);
      return new Response('', { status: 502 });
    };
  };
  // Leaves out reads, so that loading a list from the same address does not count as sending.
  const sent = (end: string) => app.world.requests.filter(({ method, path }) => method !== 'GET' && path.endsWith(end));
  return { ...app, press, loseReplies, sent };
}

test('the poster sorts the offers, and takes one', async () => {
  const { screen, press, sent, world } = await open(<JobPoolLeadDetailScreen leadId="2" />);
  const offers = () => {
    // The last character of each key is the offer's id, so the joined string shows the order on
    // the page: '213' means that offer 2 comes first.
    const cards = screen.container.querySelectorAll<HTMLElement>('[data-key^="pool-select-"]');
    return Array.from(cards, ({ dataset }) => dataset.key?.slice(-1)).join('');
  };
  await expect.poll(offers).toBe('123');
  await press('Fiyat');
  await expect.poll(offers).toBe('213');
  // The first of these buttons now belongs to offer 2, which is why that id is expected below.
  await press('Seç');
  await expect.element(screen.getByText('Seçilen teklifin onayı bekleniyor')).toBeVisible();
  expect([sent('/select-offer').length, world.poolLeads[1]!.selected_offer_id]).toEqual([1, 2]);
});

test('an offer that was not sent stays in its form; one whose reply was lost is not sent again', async () => {
  const { screen, press, sent, loseReplies, network, world } = await open(<JobPoolLeadDetailScreen leadId="7" />);
  // A locator is looked up anew at each use, so it can be made before the form is open.
  const price = screen.getByRole('textbox', { name: 'Fiyat (₺)' });
  await press(/^Teklif Ver/);
  await press('Teklifi Gönder');
  await expect.element(screen.getByText('Bu teklif tipinde fiyat zorunludur.')).toBeVisible();
  await price.fill('1.500');
  // The text stays in the form after this failure, so the next press sends the same price without
  // filling it in again.
  network.down = true;
  await press('Teklifi Gönder');
  await expect.element(screen.getByText('İşlem tamamlanamadı. Lütfen tekrar deneyin.').first()).toBeVisible();

  network.down = false;
  loseReplies();
  await press('Teklifi Gönder');
  await expect.element(screen.getByText('Teklifiniz: Gönderildi')).toBeVisible();
  await expect.element(price).not.toBeInTheDocument();
  // The button was pressed three times, but the empty price and the dead network left no request
  // behind. Only the press whose reply was lost counts, and it was not repeated.
  expect(sent('/offers')).toHaveLength(1);
  expect(world.poolOffers.filter(({ lead_id }) => lead_id === 7)).toMatchObject([{ price: 1_500 }]);
});

test('a question whose reply was lost is asked once', async () => {
  const { screen, press, loseReplies, world } = await open(<JobPoolLeadDetailScreen leadId="7" />);
  await press('Soru Sor');
  const question = screen.getByRole('dialog').getByRole('textbox');
  await question.fill('Parça kimden?');
  loseReplies();
  await press('Gönder');
  await expect.element(question).not.toBeInTheDocument();
  // The backend has the question although the reply was a 502, so a second entry here would mean
  // that it was sent twice.
  expect(world.poolQuestions.filter(({ question_text }) => question_text === 'Parça kimden?')).toHaveLength(1);
});

/** Text from end to end, as fine as on a plate. */
async function stripes(): Promise<string> {
  // Black bars of 4 pixels repeat every 8, so any 16 pixels in a row hold both colours.
  const pen = new OffscreenCanvas(400, 300).getContext('2d')!;
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, 400, 300);
  pen.fillStyle = '#000';
  for (let x = 0; x < 400; x += 8) pen.fillRect(x, 0, 4, 300);
  return URL.createObjectURL(await pen.canvas.convertToBlob({ type: 'image/jpeg', quality: 1 }));
}

/** How far apart the lightest and the darkest pixel of a row are. */
function contrast(pen: OffscreenCanvasRenderingContext2D, x: number, y: number): number {
  // Pixels come as four bytes each, red first. The picture is black and white, so red alone is
  // enough: 16 pixels give 16 values.
  const reds = pen.getImageData(x, y, 16, 1).data.filter((_, i) => i % 4 === 0);
  return Math.max(...reds) - Math.min(...reds);
}

test('a job is passed on with a photo on which no plate can be read, though nobody has marked it', async () => {
  const { screen, press, phone, world } = await open(<JobPoolPostScreen />);
  phone.pictures.push(await stripes());
  // The box spans 100 to 220 across and 200 to 230 down. The contrast is measured inside it at
  // 150, 215 and outside it at 20, 100.
  phone.textOnPictures.push({ text: '34 ABC 123', box: { left: 100, top: 200, right: 220, bottom: 230 } });
  await press('Devam');
  await expect.element(screen.getByText('En az 1 fotoğraf ekleyin.')).toBeVisible();
  await press('Fotoğraf ekle');
  await press('Galeri');
  // The first press brings up the notice about the area that was found, and the second one accepts
  // it.
  await press('Bitti');
  await expect.element(screen.getByText('1 olası alan işaretlendi; kontrol edin.')).toBeVisible();
  await press('Bitti');
  await expect.element(screen.getByRole('button', { name: 'Fotoğraf 1: kaldır' })).toBeVisible();
  await press('Devam');
  await screen.getByRole('textbox', { name: 'Başlık *' }).fill('Tampon boyası');
  await press('Devam');
  await press('Önizle ve Yayınla');
  const publish = screen.getByRole('button', { name: 'Onaylıyorum, Yayınla' });
  // Stays disabled until the box below is ticked.
  await expect.element(publish).toBeDisabled();
  await screen.getByRole('checkbox', { name: /kontrol ettim/ }).click();
  await publish.click();
  await expect.element(screen.getByText('İlanınız havuzda yayınlandı.')).toBeVisible();
  await expect.element(screen.getByText('İlan Bırak')).not.toBeInTheDocument();

  expect(world.poolLeads.at(-1)).toMatchObject({ title: 'Tampon boyası', status: 'open' });
  // Taken from the backend, so it is the picture that was really sent and not the preview in the
  // editor.
  const picture = await createImageBitmap(world.poolPhotos.at(-1)!.file!);
  const pen = new OffscreenCanvas(400, 300).getContext('2d')!;
  pen.drawImage(picture, 0, 0);
  expect(contrast(pen, 20, 100)).toBeGreaterThan(150);
  expect(contrast(pen, 150, 215)).toBeLessThan(90);
});

test('where the phone cannot look for plates, the member is told so and led to cover them by hand', async () => {
  const picture = await (await fetch(await stripes())).blob();
  // Stands in for a phone without a text reader. The editor is opened directly, so no photo has to
  // be picked first.
  const findPlates = () => Promise.reject(new Error('no text reader'));
  const { screen, press } = await open(<JobPoolPhotoEditor picture={picture} findPlates={findPlates} />);
  await press('Bitti');
  await expect.element(screen.getByText('Plakalar otomatik aranamadı')).toBeVisible();
  await press('Elle karart');
  await expect.element(screen.getByText(/sürükleyerek KARARTIN/)).toBeVisible();
});
