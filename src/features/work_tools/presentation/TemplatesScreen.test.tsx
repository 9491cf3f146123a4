/*
 * Walks through the template settings as a user would, in an app with a simulated server whose
 * data and requests can be inspected. It follows an order into a new template, a ready answer from
 * example to deletion, saves whose reply is lost, and a member without the right. Most checks pair
 * what the screen shows with what the server ended up holding or was asked for.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';

// Covers the whole way from the order's page over the settings to the stored template.
test('an order becomes a template', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/orders/162' });
  await screen.getByRole('button', { name: 'Şablon olarak kaydet' }).click();
  const sheet = screen.getByRole('dialog', { name: 'Yeni şablon' });
  const name = sheet.getByRole('textbox', { name: 'Şablon adı' });
  await sheet.getByRole('textbox', { name: 'Kalem adı' }).fill('Deneme sürüşü');
  await sheet.getByRole('button', { name: 'Kalem ekle' }).click();
  // Comes after an item was added: the sheet must not close over unsaved entries, and the steps
  // below go on in the same one.
  await userEvent.keyboard('{Escape}');
  const hours = sheet.getByRole('textbox', { name: 'Tahmini süre (saat)' });
  const save = sheet.getByRole('button', { name: 'Kaydet' });
  // Name and hours are both made wrong, so that the order of the messages shows: first the name,
  // then, once that is right, the hours.
  await name.fill(' ');
  await hours.fill('2,5');
  await save.click();
  await expect.element(sheet.getByRole('alert')).toHaveTextContent('Şablon adı yazın.');
  await name.fill('Hazır iş');
  await save.click();
  await expect.element(sheet.getByRole('alert')).toHaveTextContent('Tahmini süre 1 ile 720 saat arasında olmalı.');
  await hours.fill('2');
  await save.click();
  await expect.element(screen.getByRole('button', { name: /^Hazır iş/ })).toBeVisible();
  // The item typed by hand comes last, after those of the order, with the quantity 1 that new
  // items get.
  expect(world.orderTemplates.at(-1)!.items.at(-1)).toMatchObject({ name: 'Deneme sürüşü', quantity: 1 });
  // The draft was asked for exactly once, although the form was submitted three times.
  expect(world.requests.filter(({ path }) => path.endsWith('save-as-template'))).toHaveLength(1);
});

test('ready answers are taken over from the examples, changed and deleted', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/settings/templates' });
  await screen.getByRole('tab', { name: 'Hazır cevaplar' }).click();
  await screen.getByRole('radio', { name: 'Teklif notu' }).click();
  await screen.getByRole('button', { name: 'Listeme ekle' }).first().click();
  // The example's label changes only when the list has the copy, so the tap below finds a template
  // to edit.
  await expect.element(screen.getByText('Listenizde')).toBeVisible();

  await screen.getByRole('button', { name: /^Fiyata dahil/ }).click();
  // A text with a phone number, which the server refuses in a quote note.
  await screen.getByRole('textbox', { name: 'Metin' }).fill('Arayın: 0532 111 22 33');
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText(/Teklif notunda telefon/)).toBeVisible();
  // Filled in without opening the dialog again: it has to stay open after a refusal.
  await screen.getByRole('textbox', { name: 'Metin' }).fill('Arayın');
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText('Hazır cevap kaydedildi.')).toBeVisible();
  // The server's data spells the kind with an underscore, unlike the app's own "quoteNote".
  expect(world.replyTemplates.find(({ kind }) => kind === 'quote_note')).toMatchObject({ body: 'Arayın' });

  await screen.getByRole('button', { name: 'Sil' }).click();
  await expect.element(screen.getByText('Hazır cevap silindi.')).toBeVisible();
  // The list of this kind is empty again, so the change went to the copied answer and left no
  // second one behind.
  expect(world.replyTemplates.filter(({ kind }) => kind === 'quote_note')).toEqual([]);
});

// The danger here is a duplicate: the first save arrived, but the app never learned of it and
// reports a failure.
test('what is corrected and saved again after a lost reply is there once', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/settings/templates' });
  // Counted beforehand, because the simulated workshop may already have templates of its own.
  const [orderTemplates, replyTemplates] = [world.orderTemplates.length, world.replyTemplates.length];
  // Takes the last match, so that it also works while an earlier message is still on the screen.
  const offline = () => expect.element(screen.getByText(/^İnternet bağlantısı yok. Bağlantınızı/).last()).toBeVisible();
  const save = screen.getByRole('button', { name: 'Kaydet' });
  await screen.getByRole('button', { name: 'Yeni şablon' }).click();
  const name = screen.getByRole('textbox', { name: 'Şablon adı' });
  await name.fill('Kış bakımı');
  network.deaf = true;
  await save.click();
  await offline();
  network.deaf = false;
  // The name is changed between the two tries, so simply sending the same request again wouldn't
  // be enough.
  await name.fill('Kışlık bakım');
  await save.click();
  await expect.element(screen.getByRole('button', { name: /^Kışlık bakım/ })).toBeVisible();
  // One new template with the corrected name: the second save changed the one that had already
  // been stored.
  expect(world.orderTemplates.slice(orderTemplates)).toMatchObject([{ name: 'Kışlık bakım' }]);

  await screen.getByRole('tab', { name: 'Hazır cevaplar' }).click();
  const copy = screen.getByRole('button', { name: 'Listeme ekle' }).first();
  await expect.element(copy).toBeVisible();
  // The same for a copied example, except that it is sent again unchanged;
  // newReplyTemplateProvider compares title and text to find it.
  network.deaf = true;
  await copy.click();
  await offline();
  network.deaf = false;
  await copy.click();
  await expect.element(screen.getByText(/^Listenize eklendi/)).toBeVisible();
  // Exactly one more than before, though the button was pressed twice.
  expect(world.replyTemplates).toHaveLength(replyTemplates + 1);
});

test('who may not arrange the workshop sees no templates', async () => {
  const { screen, world, router, atRest } = await startApp({ as: 'manager', at: '/settings/templates' });
  await expect.element(screen.getByText('Bu bölümü «Dükkân düzeni» yetkisi olanlar görür.')).toBeVisible();
  // The second entrance, the button on the order's page, has to be closed to this member as well.
  router.go('/orders/162');
  // Waits for the order's page, since the button would also be missing while it is loading.
  await expect.element(screen.getByText('Durum Akışı')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Şablon olarak kaydet' })).not.toBeInTheDocument();
  // Lets everything under way come to an end, so that a late request would still be counted below.
  await atRest();
  // Hiding the content isn't enough: the templates must not even be asked for.
  expect(world.requests.filter(({ path }) => path.includes('templates'))).toEqual([]);
});
