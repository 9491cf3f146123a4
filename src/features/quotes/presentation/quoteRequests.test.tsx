/*
 * Runs the quote request screens in a browser as the owner of a workshop, against a demo world
 * that the tests both read and change. A test picks a request from the world, starts the app at a
 * path, works through the labels on the screen and then compares the screen with the world's own
 * records. Writing to the request object in the world plays the part of somebody else, as the
 * screen learns of it from a later answer. The network object loses, answers or alters what is
 * sent. The order of steps within a test is part of what it checks.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { Repetition } from '~/core/network/repeatLost';
import { AppClock } from '~/core/utils/AppClock';
import { startApp } from '~/testing/app';
import { settled } from '~/testing/settled';
import { demoWorld } from '../../../../backend/world';
import { quoteRequestsProvider } from '../quoteRequestProviders';
// Their code is there before the first test begins to wait for it.
import './QuoteRequestDetailScreen';
import './QuoteRequestsScreen';

/** The customer's request that tells this. */
function worldWith(words: string) {
  // A second call builds another world, so a request has to be changed in the same world that
  // startApp is given.
  const world = demoWorld();
  // The first request whose description holds the words is taken. Words that match nothing make
  // the next line throw on request.id, before the app starts.
  const request = world.quoteRequests.find(({ description }) => description.includes(words))!;
  return { world, request, at: `/quote-requests/${request.id}` };
}

/**
 * A name given as a string has to match as a whole, because labels begin alike: "Engelle" would
 * otherwise also find "Engellenen müşteriler".
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });

// Goes from the inbox to a sent offer, with one attempt refused for want of a slot and one made
// without a network. The form has to keep what was typed through both.
test('a request is found in the inbox and answered in a few taps; an offer that got lost is not written twice', async () => {
  const { world, request } = worldWith('Sağ far yanmıyor');
  const { network } = await startApp({ as: 'owner', at: '/quote-requests', world });
  await button(/^Oto Elektrikçi .* dk kaldı/).click();
  await button('Teklif ver').click();
  const form = page.getByRole('dialog', { name: 'Teklif ver' });
  await form.getByLabelText('Tutar (KDV dahil, ₺)').fill('1.250');
  await form.getByLabelText('Teslim süresi').fill('1');
  await button('Teklifi gönder').click();
  // Amount and duration are filled in but no slot is chosen yet, so the form stops here and names
  // what is missing.
  await expect.element(form.getByRole('alert')).toHaveTextContent('İlk uygun saati seçin.');
  await button('Yarın 09:00').click();

  network.down = true;
  await button('Teklifi gönder').click();
  await expect.element(page.getByText(/^İnternet bağlantısı yok/).first()).toBeVisible();
  network.down = false;
  await expect.element(form.getByLabelText('Tutar (KDV dahil, ₺)')).toHaveValue('1.250');
  // Two quick clicks must come out as one offer, which the count of POST requests below proves.
  // That count also takes in the attempt made while the network was down.
  await button('Teklifi gönder').dblClick();
  await expect.element(form).not.toBeInTheDocument();
  await expect.element(page.getByText('₺1.250')).toBeVisible();
  expect(world.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/offer'))).toHaveLength(1);
  // "1.250" was typed the Turkish way, with a dot for the thousands, and has to arrive as 1250 and
  // not as 1.25.
  expect(request.offer).toMatchObject({ quoted_amount: 1_250, duration_unit: 'day', parts_included: false });
});

// The offer is changed in the world three times while the screen still shows what it was before. A
// save or a withdrawal based on the old offer must stop, show the new one and go through only when
// asked again.
test("a colleague's newer offer is seen before it is written over or taken back", async () => {
  const { world, request, at } = worldWith('Sağ far yanmıyor');
  // This request has no offer of its own to start from, so one is borrowed from a world made just
  // for that.
  const { offer } = worldWith('Triger seti').request;
  // Replaces the offer as a colleague would, but leaves revised_count alone, so that the count
  // tells whether the member's own save went through.
  const revise = (...[quoted_amount, note]: [number, string]) => {
    request.offer = { ...request.offer!, quoted_amount, note };
  };
  request.offer = { ...offer!, offer_type: 'range', quoted_amount: 1_800, quoted_amount_max: 3_200, revised_count: 0 };
  const { network } = await startApp({ as: 'owner', at, world });
  await button('Düzenle').click();
  // The form is already open with 1800 to 3200, so from here on it rests on an offer that no
  // longer stands.
  revise(1_500, 'Usta ile konuştum');
  const form = page.getByRole('dialog', { name: 'Teklifi düzenle' });
  await form.getByLabelText('Üst tutar (KDV dahil, ₺)').fill('3.000');
  await button('Teklifi güncelle').click();
  await expect.element(form.getByText('Usta ile konuştum')).toBeVisible();
  // The first press has written nothing: the colleague's 1500 stands and no revision is counted.
  expect(request.offer).toMatchObject({ quoted_amount: 1_500, revised_count: 0 });
  await button('Teklifi güncelle').click();
  await expect.element(page.getByText('Düzenleme: 1/3')).toBeVisible();
  // The second press, made with the note in view, writes the form's own values: 1800 as it was
  // when the form opened, and the newly typed 3000.
  expect(request.offer).toMatchObject({ quoted_amount: 1_800, quoted_amount_max: 3_000 });

  revise(1_400, 'Parça bizden');
  // The button on the screen and the one in the dialog have the same name, so the second is looked
  // for inside the dialog. The consequence is checked first because it depends on the revisions
  // that the screen knows of.
  const withdraw = async (consequence: string) => {
    await button('Geri çek').click();
    const question = page.getByRole('dialog');
    await expect.element(question).toHaveTextContent(consequence);
    await question.getByRole('button', { name: 'Geri çek' }).click();
  };
  await withdraw('Süre bitmediyse yeniden teklif verebilirsiniz.');
  await expect.element(page.getByText('Parça bizden')).toBeVisible();
  // The screen still counts one revision, so the question below promises that a new offer is
  // possible. That is no longer true at three, and the withdrawal has to stop once more to show
  // "3/3".
  request.offer = { ...request.offer, revised_count: 3 };
  await withdraw('Süre bitmediyse yeniden teklif verebilirsiniz.');
  await expect.element(page.getByText('Düzenleme: 3/3')).toBeVisible();
  expect(request.offer.status).toBe('revised');
  Repetition.pausesMs = [0];
  // Returning undefined lets the request go its usual way. The hook is there to switch deaf on for
  // the DELETE and off again for whatever follows it, so the withdrawal has to be confirmed on the
  // screen despite that.
  network.intercept = ({ method }) => {
    network.deaf = method === 'DELETE';
    return undefined;
  };
  await withdraw('Düzenleme hakkınız dolduğu için bu talebe yeniden teklif veremezsiniz.');
  await expect.element(page.getByText('Teklifiniz geri çekildi.')).toBeVisible();
});

test('where the customer wants one price, it only goes down; a voice can be put to it', async () => {
  const { world, request, at } = worldWith('Triger seti');
  const { phone, network } = await startApp({ as: 'owner', at, world });
  await button('İndirim yap / düzenle').click();
  const amount = page.getByLabelText('İndirimli fiyat (KDV dahil, ₺)');
  await amount.fill('8000');
  await button('Teklifi güncelle').click();
  // 8000 is more than the standing price, and the form refuses it itself with an alert. The field
  // stays open for the next amount.
  await expect.element(page.getByRole('alert')).toHaveTextContent(/^Fiyat sorda fiyat yükseltilemez/);
  // The dot parts the thousands and the comma the decimals, so this must arrive as 7500.5.
  await amount.fill('7.500,50');
  await button('Teklifi güncelle').click();
  await expect.element(page.getByText('Düzenleme: 3/3')).toBeVisible();
  expect(request.offer).toMatchObject({ quoted_amount: 7_500.5 });

  // All three revisions are used up by now, yet a note can still be added to the offer.
  await button('Sesli not ekle').click();
  await button('Kaydı başlat').click();
  await expect.element(button('Durdur')).toBeVisible();
  // Half a note goes to nobody by itself.
  phone.microphone.listener?.onLost();
  await expect.element(button('Bu kadarını gönder')).toBeVisible();
  expect(request.offer?.media).toBeFalsy();
  await button('Kaydı başlat').click();
  // The network goes before the recording is stopped, so a complete note is recorded and its
  // sending fails. "Tekrar dene" must then send the same recording without anybody speaking again.
  network.down = true;
  await button('Durdur').click();
  const again = button('Tekrar dene');
  await expect.element(again).toBeVisible();
  network.down = false;
  await again.click();
  await expect.element(page.getByText('Sesli not teklifinize eklendi.')).toBeVisible();
  expect(request.offer?.media).toMatchObject({ kind: 'voice' });

  // 11 × 1,048,576 + 1 bytes, one more than 11 MiB. The file picker hands out the two films in
  // this order, so the first choice is turned down and the second goes through.
  const tooLarge = new File([new Uint8Array(11_534_337)], 'IMG_1.MOV');
  phone.videos.push({ file: tooLarge }, { file: new File(['film'], 'IMG_2.MOV') });
  await button('Video seç (30 sn)').click();
  await expect.element(page.getByText(/^Video çok büyük/)).toBeVisible();
  await button('Video seç (30 sn)').click();
  await expect.element(page.getByText('Görüntülü not', { exact: true })).toBeVisible();
});

test('whose offer was accepted calls the customer and takes the vehicle in', async () => {
  const { world, request, at } = worldWith('Fren yaparken');
  // The space, the star and the hash must all be gone from the number that is dialled, which
  // leaves 05325550171.
  Object.assign(request.customer, { phone: '0532 555 01*71#' });
  const { phone, router, network, backend } = await startApp({ as: 'owner', at, world });
  await button('Ara').click();
  expect(phone.launched).toEqual(['tel:05325550171']);
  // The backend carries out the POST, but the app is told 502. It must find out that the report
  // was saved: one no-show request is on record below, although the answer spoke of a failure.
  network.intercept = async (sent) => {
    if (sent.method !== 'POST') return undefined;
    await backend.fetch(sent);
    return new Response('', { status: 502 });
  };
  await button('Müşteri gelmedi').click();
  await button('Bildir').click();
  await expect.element(page.getByText('Bildiriminiz kaydedildi.')).toBeVisible();
  await expect.element(page.getByText('Müşterinin itirazı bekleniyor')).toBeVisible();
  expect(world.requests.filter(({ path }) => path.endsWith('/no-show'))).toMatchObject([{ body: {} }]);
  await button('İş emri aç').click();
  // The plate's spaces are written as plus signs in the query, and the customer's name travels
  // beside the address in extra.
  expect(router.current).toMatchObject({
    location: '/intake?plate=34+HKN+571&appointmentRequestId=1',
    extra: { customerName: 'Hakan Çetin', source: 'quote_center' },
  });
});

test('a request that is taken away closes, a blocked customer comes back', async () => {
  const { world, request, at } = worldWith('Sağ far yanmıyor');
  const { router } = await startApp({ as: 'owner', at: '/quote-requests', world });
  // The request is opened on top of the inbox, so that closing it has somewhere to return to.
  void router.push(at);
  await button('Bu müşteriyi engelle').click();
  await button('Engelle').click();
  await expect.poll(() => router.current?.path).toBe('/quote-requests');
  await button('Engellenen müşteriler').click();
  await expect.poll(() => button('Engeli kaldır').elements().length).toBe(2);
  await button('Engeli kaldır').first().click();
  await expect.poll(() => button('Engeli kaldır').elements().length).toBe(1);
  // Two blocks were listed and the first was lifted. That it was this customer's shows that the
  // newest block stands at the top.
  expect(world.quoteBlocks.some(({ quote_request_id }) => quote_request_id === request.id)).toBe(false);

  void router.push(at);
  await button('Uygunsuz içerik bildir').click();
  await button('Uygunsuz içerik').click();
  await expect.element(page.getByText('Bildiriminiz alındı. Talep incelemeye alındı.')).toBeVisible();
  // This time the request was opened on top of the list of blocked customers, so closing it leads
  // back there and not to the inbox.
  expect(router.current?.path).toBe('/quote-requests/engellenenler');
});

test('more of a long list, and a request by the code that the customer reads out', async () => {
  const { world, router, container } = await startApp({ as: 'owner', at: '/quote-requests' });
  await page.getByRole('tab', { name: 'Kapananlar' }).click();
  const list = page.getByRole('list');
  // The length is read from aria-setsize, which tells the size of the whole list however many rows
  // are in the document.
  const count = () => list.getByRole('listitem').first().element().getAttribute('aria-setsize');
  await expect.poll(count).toBe('30');
  const more = button('Daha fazla göster');
  more.element().scrollIntoView();
  await more.click();
  await expect.element(more).not.toBeInTheDocument();
  await expect.poll(() => Number(count())).toBeGreaterThan(30);
  const all = Number(count());
  const { items } = await container.refresh(quoteRequestsProvider('closed'));
  await settled();
  // Refreshing must not throw the list back to its first 30 entries once more of it has been
  // loaded.
  expect(Number(count())).toBe(all);
  // Whatever has gone from a further page meanwhile goes from the list as well.
  const oldest = Math.min(...items.map(({ id }) => Number(id)));
  // The refreshed items are the first page, so their lowest id is where the further pages begin.
  // Dropping whatever lies below it has to bring the list back to 30.
  world.quoteRequests = world.quoteRequests.filter(({ id }) => id >= oldest);
  await container.refresh(quoteRequestsProvider('closed'));
  await expect.poll(() => Number(count())).toBe(30);

  // "000" is no code at all and gets the format explained, while "zz" is a possible code that no
  // request has.
  for (const [code, answer] of [
    ['000', 'İhale kodunu İH-00002S biçiminde yazın.'],
    ['zz', 'Bu kodla görebildiğiniz bir talep yok.'],
  ] as const) {
    await button('İhale koduyla ara').click();
    await page.getByRole('textbox').fill(code);
    await button('Ara').click();
    await expect.element(page.getByText(answer)).toBeVisible();
  }
  const { id } = world.quoteRequests[0]!;
  await button('İhale koduyla ara').click();
  // A code is the id in base 36, so 100 would be typed as "ih 2s". Spaces, small letters and the
  // missing dash must do no harm.
  await page.getByRole('textbox').fill(` ih ${id.toString(36)} `);
  await button('Ara').click();
  await expect.poll(() => router.current?.path).toBe(`/quote-requests/${id}`);
});

test('a request that was taken away meanwhile is not shown as if it were still there', async () => {
  const { world, request, at } = worldWith('Sağ far yanmıyor');
  const { container, network, atRest } = await startApp({ as: 'owner', at, world });
  await expect.element(button('Teklif ver')).toBeVisible();
  // A server that has no time now takes nothing away.
  network.intercept = () => Response.json({}, { status: 429 });
  // Makes the screen ask again for its data, which is now answered with 429. What was already
  // shown has to stay.
  bumpDataVersionRef(container);
  await atRest();
  await expect.element(button('Teklif ver')).toBeVisible();
  network.intercept = undefined;
  // The screen does not know of this yet and still offers "Pas geç". The answer to that step is
  // what must close the request.
  request.hidden = true;
  await button('Pas geç').click();
  await page.getByText('Müsait değilim').click();
  await expect.element(page.getByText('Talep açılamadı')).toBeVisible();
  await expect.element(button('Teklif ver')).not.toBeInTheDocument();
});

test('the way to an offer closes with the time that the workshop has for one', async () => {
  const { world, request, at } = worldWith('Sağ far yanmıyor');
  // With no deadline of the workshop's own, the general closing time counts. The app has to start
  // and show the button within these four seconds, and the wait of eight leaves room for the clock
  // to run out.
  Object.assign(request, { offers_close_at: AppClock.now().add({ seconds: 4 }).toString(), my_deadline_at: null });
  await startApp({ as: 'owner', at, world });
  await expect.element(button('Teklif ver')).toBeVisible();
  await expect.element(page.getByText('Teklif süresi doldu.'), { timeout: 8_000 }).toBeVisible();
  await expect.element(button('Teklif ver')).not.toBeInTheDocument();
});

test('a phone that reads no picture of a film before somebody plays it says how to', async () => {
  const listening = new AbortController();
  // The listeners sit on the window, which outlives the app of this test, so they have to go
  // however the test ends.
  onTestFinished(() => listening.abort());
  const { signal } = listening;
  // Media events do not bubble, but they do pass the window on their way down. Stopped there, they
  // never reach the player, which is left with the metadata event and has to show "Oynat" on that
  // alone.
  const hold = (event: Event) => event.stopImmediatePropagation();
  for (const news of ['loadeddata', 'playing', 'pause']) window.addEventListener(news, hold, { capture: true, signal });
  const { world, at } = worldWith('Videoda duyuluyor');
  await startApp({ as: 'owner', at, world });
  await button('İzle').click();
  await expect.element(button('Oynat')).toBeVisible();
});
