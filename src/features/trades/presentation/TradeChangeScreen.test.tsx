/*
 * Tests the page of trades against the demo world, from choosing to the stored request. Besides
 * the plain path it covers lost replies, a decision made meanwhile, a refusal, and the two forms
 * on the page that must not disturb each other. `world` shows what the server has, and the texts
 * on the screen show what the member is told.
 */
import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './TradeChangeScreen';

test('other trades are looked at, asked for once, and taken back', async () => {
  const world = demoWorld();
  const { screen } = await startApp({ as: 'owner', at: '/settings/trades', world });
  const submit = screen.getByRole('button', { name: 'Onaya Gönder' });
  // Nothing has been chosen yet, so the choice equals the present trades and there is nothing to
  // send.
  await expect.element(submit).toBeDisabled();
  // The trade stands in both lists, for the main trade and for those beside it. The list of main
  // trades is drawn first, so `first()` means that one.
  const otopark = screen.getByRole('button', { name: 'Otopark' });
  await otopark.first().click();
  await screen.getByRole('button', { name: 'Önizle' }).click();
  await expect.element(screen.getByText('Değişiklik Önizlemesi')).toBeVisible();
  // The second click falls into the sending of the first and must not make a second request.
  await submit.dblClick();
  await expect.element(screen.getByText(/^İstenen: Otopark/)).toBeVisible();
  expect(world.tradeChanges.filter(({ status }) => status === 'pending')).toHaveLength(1);
  await expect.element(otopark.first()).toBeDisabled();

  await screen.getByRole('button', { name: 'Talebi İptal Et' }).click();
  // The button on the page and the one in the dialog have the same label, so the search is
  // narrowed to the dialog.
  await screen.getByRole('dialog').getByRole('button', { name: 'Talebi İptal Et' }).click();
  // Taking the request back does not clear the choice, so it can be sent again at once.
  await expect.element(submit).toBeEnabled();
  expect(world.tradeChanges.at(-1)?.status).toBe('canceled');
});

test('the page learns of a request whose reply was lost, and of one that was decided meanwhile', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/settings/trades' });
  await screen.getByRole('button', { name: 'Otopark' }).first().click();
  // Set anew for every request: the reply to a POST is lost, while the reads that follow come
  // through.
  network.intercept = ({ method }) => {
    network.deaf = method === 'POST';
    return undefined;
  };
  await screen.getByRole('button', { name: 'Onaya Gönder' }).click();
  await expect.element(screen.getByText(/^Talebiniz alındı/)).toBeVisible();
  await expect.element(screen.getByText(/^İstenen: Otopark/)).toBeVisible();

  network.intercept = ({ url }) => {
    // The request is decided just before the cancellation reaches the server, which then refuses
    // it. The list is fetched again after the failure too, and so the form opens again.
    if (url.endsWith('/cancel')) world.tradeChanges.at(-1)!.status = 'rejected';
    return undefined;
  };
  await screen.getByRole('button', { name: 'Talebi İptal Et' }).click();
  await screen.getByRole('dialog').getByRole('button', { name: 'Talebi İptal Et' }).click();
  await expect.element(screen.getByText('Bu talep artık beklemiyor.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Onaya Gönder' })).toBeEnabled();
});

test('a request for the check of a "Genel Servis" that was refused keeps its note, and is sent once', async () => {
  const world = demoWorld();
  const [business] = world.businesses;
  // Has to be set before the app starts, since the card shows nothing for a workshop to which the
  // check does not apply.
  business!.categories = ['genel_servis'];
  const { screen, network } = await startApp({ as: 'owner', at: '/settings/trades', world });
  const note = screen.getByRole('textbox', { name: /^Kısa açıklama/ });
  const ask = screen.getByRole('button', { name: 'Doğrulama iste' });
  await expect.element(ask).toBeVisible();
  // The form is mounted but hidden, and a search by role passes over hidden elements.
  await expect.element(note).not.toBeInTheDocument();
  await ask.click();
  await note.fill('Levhada yazıyor.');
  // Every request is refused from here on, until the next `intercept` takes its place.
  network.intercept = () => Response.json({ message: 'Belge okunamadı.' }, { status: 422 });
  const send = screen.getByRole('button', { name: 'İsteği gönder' });
  await send.click();
  await expect.element(screen.getByText('Belge okunamadı.')).toBeVisible();
  await expect.element(note).toHaveValue('Levhada yazıyor.');
  // A single pause of no length, so that repeating the lost request does not hold up the test.
  Repetition.pausesMs = [0];
  network.intercept = ({ method }) => {
    network.deaf = method === 'POST';
    return undefined;
  };
  await send.click();
  await expect.element(screen.getByText(/^Doğrulama isteğiniz alındı\. Ravelo ekibi/)).toBeVisible();
  await expect.element(screen.getByText(/tarihinde alındı; sırada/)).toBeVisible();
  expect(world.verifications.at(-1)).toMatchObject({ note: 'Levhada yazıyor.', status: 'pending' });
});

test('a request for the check of a "Genel Servis" saves no trades that were chosen beside it', async () => {
  const world = demoWorld();
  world.businesses[0]!.categories = ['genel_servis'];
  const { screen, router } = await startApp({ as: 'owner', at: '/settings', world });
  // Pushed on top of the settings, so that the later back has a page to return to.
  void router.push('/settings/trades');
  await screen.getByRole('button', { name: 'Otopark' }).first().click();
  await screen.getByRole('button', { name: 'Doğrulama iste' }).click();
  await screen.getByRole('button', { name: 'İsteği gönder' }).click();
  await expect.element(screen.getByText(/^Doğrulama isteğiniz alındı\. Ravelo ekibi/)).toBeVisible();
  router.back();
  // Sending the one form has emptied only that form. The chosen trade is still unsaved, so leaving
  // the page brings up the question.
  await expect.element(screen.getByRole('heading', { name: 'Yazdıklarınız kaydedilmedi' })).toBeVisible();
});
