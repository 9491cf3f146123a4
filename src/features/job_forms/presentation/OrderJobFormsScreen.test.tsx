import { expect, test } from 'vitest';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** An order that is being worked on, with the record of a paint shop next door. */
async function openForms(as: 'owner' | 'employee' = 'owner') {
  const world = demoWorld();
  const painted = world.jobRecords.find(({ form_code }) => form_code === 'boya_islem')!;
  const orderId = painted.service_order_id;
  const app = await startApp({ as, at: `/orders/${orderId}`, world });
  const { screen } = app;
  void app.router.push(`/orders/${orderId}/job-forms`);
  await expect.element(screen.getByText(/Renk kodu: TE69/)).toBeVisible();
  const key = (name: string) => screen.container.querySelector<HTMLElement>(`[data-key="${name}"]`)!;
  const button = (name: string | RegExp) => screen.getByRole('button', { name, exact: true });
  const records = () => world.jobRecords.filter(({ service_order_id }) => service_order_id === orderId);
  return { ...app, painted, records, key, button };
}

test('a form is filled in; a lost reply and a correction still make one record', async () => {
  const { screen, network, records, button } = await openForms();
  const former = records().length;
  await button('Hasar haritası ve onarım').click();
  await screen.getByLabelText('Kilometre (km)').fill('-5');
  await button('Kaydet').click();
  await expect.element(screen.getByText('Kırmızı işaretli alanları düzeltin.')).toBeVisible();
  await expect.element(screen.getByText('En az 0 km')).toBeInViewport();
  await expect.element(screen.getByLabelText('Kilometre (km)')).toHaveFocus();

  await screen.getByLabelText('Kilometre (km)').fill('90.000');
  const damaged = screen.getByRole('group', { name: 'Hasarlı paneller' });
  for (const panel of ['Kaput', 'Tavan', 'Tavan', 'Şasi uzantıları']) {
    await damaged.getByRole('button', { name: panel }).click();
  }
  await expect.element(damaged.getByRole('button', { name: 'Kaput' })).toHaveAttribute('aria-pressed', 'true');
  await damaged.getByRole('checkbox', { name: 'Müşteri görsün' }).click();
  network.deaf = true;
  await button('Kaydet').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  network.deaf = false;
  await screen.getByLabelText('Kilometre (km)').fill('90.100');
  await button('Kaydet').click();

  await expect.element(screen.getByText(/^Kilometre: 90100 km/)).toBeVisible();
  const [made, ...others] = records().slice(former);
  expect(others).toEqual([]);
  expect(made).toMatchObject({
    values: { km: 90_100, hasarli_paneller: ['kaput', 'sasi_uzanti'] },
    share: ['hasarli_paneller'],
  });
});

const TODAY = IstanbulTime.today();

type Screen = Awaited<ReturnType<typeof openForms>>['screen'];

/** What somebody chooses in a form, and what is to be saved. */
test.each<[form: string, choose: (screen: Screen) => Promise<void>, values: object]>([
  [
    'Hasar haritası ve onarım',
    async (screen) => {
      for (const panel of ['Kaput', 'Tavan', 'Bagaj kapağı', 'Şasi uzantıları']) {
        await screen.getByRole('group', { name: 'Hasarlı paneller' }).getByRole('button', { name: panel }).click();
      }
      await screen
        .getByRole('button', { name: /^Fotoğraf: / })
        .first()
        .click();
      await screen.getByRole('group', { name: 'Kaza tarihi' }).getByText('Tarih seçin').click();
      await screen
        .getByRole('dialog')
        .getByRole('button', { name: FormatUtils.longDate(TODAY), exact: true })
        .click();
    },
    {
      hasarli_paneller: ['kaput', 'tavan', 'bagaj', 'sasi_uzanti'],
      hasar_foto: [expect.any(Number)],
      kaza_tarihi: `${TODAY}`,
    },
  ],
  [
    'Değişen parça (eski parça kanıtı)',
    async (screen) => {
      await screen.getByLabelText('Parça *', { exact: true }).fill('Triger');
      await screen.getByRole('textbox', { name: 'Marka / parça' }).fill('triger');
      await screen.getByRole('button', { name: 'Triger seti' }).click();
    },
    { parca_adi: 'Triger', parca_marka: { catalog_item_id: expect.any(Number), text: 'Triger seti' } },
  ],
  [
    'Egzoz işlem kartı',
    async (screen) => {
      await screen.getByRole('group', { name: 'Ses kaydı — önce' }).getByRole('button').click();
      await screen.getByLabelText('Kayıtta konuşma yok, yalnız motor sesi').click();
      await screen.getByRole('button', { name: 'Kaydı başlat' }).click();
      await screen.getByRole('button', { name: 'Durdur' }).click();
      await expect.element(screen.getByText('1 ses kaydı bağlı')).toBeVisible();
    },
    { ses_once: [expect.any(Number)] },
  ],
])(
  'what is chosen in "%s" outlives the app, is not thrown away unasked, and is saved',
  async (form, choose, values) => {
    const app = await openForms();
    await app.button(form).click();
    await choose(app.screen);
    const { screen, router, world } = await restartApp(app, { as: 'owner' });
    const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
    await press(form);
    await expect.element(screen.getByRole('heading', { name: form }).first()).toBeVisible();
    router.back();
    await press('Vazgeç');
    await press('Kaydet');
    await expect.poll(() => world.jobRecords.at(-1)?.values).toEqual(values);
  },
);

test('the photos that a form chooses among are there as soon as it opens', async () => {
  const { button, screen, network, atRest } = await openForms();
  await atRest();
  network.down = true;
  await button('Hasar haritası ve onarım').click();
  await expect.element(screen.getByRole('button', { name: /^Fotoğraf: / }).first()).toBeVisible();
});

test('no form is offered any more once one was refused because a colleague has closed the order', async () => {
  const { screen, world, router, painted, button } = await openForms();
  await button('Egzoz işlem kartı').click();
  const order = world.serviceOrders.find(({ id }) => id === painted.service_order_id)!;
  order.status = 'delivered';
  await button('Kaydet').click();
  await expect.element(screen.getByText('Kapanmış iş emrine form eklenemez.')).toBeVisible();
  router.back();
  await expect.element(button('Egzoz işlem kartı')).not.toBeInTheDocument();
});

test('a date is shown as people write it, and can be taken out again', async () => {
  const { screen, button } = await openForms();
  await button('Hasar haritası ve onarım').click();
  const field = screen.getByRole('group', { name: 'Kaza tarihi' });
  await field.getByText('Tarih seçin').click();
  const today = FormatUtils.longDate(IstanbulTime.today());
  await screen.getByRole('dialog').getByRole('button', { name: today, exact: true }).click();
  await expect.element(field.getByText(/^\d\d\.\d\d\.\d{4}$/)).toBeVisible();
  await field.getByRole('button', { name: 'Temizle' }).click();
  await expect.element(field.getByText('Tarih seçin')).toBeVisible();
});

test('an engine is recorded, and sent again when the line was down', async () => {
  const { screen, world, phone, network, records, button } = await openForms();
  await button('Egzoz işlem kartı').click();
  const before = screen.getByRole('group', { name: 'Ses kaydı — önce' });
  await before.getByRole('button').click();
  await expect.element(button('Kaydı başlat')).toBeDisabled();
  await screen.getByLabelText('Kayıtta konuşma yok, yalnız motor sesi').click();
  await button('Kaydı başlat').click();
  await expect.element(screen.getByText(/^Kaydediliyor… 0\.\d sn$/)).toBeVisible();
  network.down = true;
  await button('Durdur').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  expect(phone.microphone.listener).toBeUndefined();
  network.down = false;
  await button('Tekrar dene').click();
  await expect.element(before.getByText('1 ses kaydı bağlı')).toBeVisible();
  await button('Kaydet').click();
  await expect.element(screen.getByText('Ses kaydı — önce: 1 ses kaydı')).toBeVisible();
  expect(records().at(-1)!.values).toEqual({ ses_once: [world.jobAudios[0]!.id] });
});

test('a colour link is made once, and the next one only after a warning', async () => {
  const { screen, painted, phone, button, atRest } = await openForms();
  await button('Renk onayı bağlantısı oluştur').dblClick();
  await button('Kopyala').click();
  await expect.element(screen.getByText('Bağlantı kopyalandı.')).toBeVisible();
  expect(phone.copied).toEqual([expect.stringContaining(painted.color_link!)]);
  const first = painted.color_link;
  await button('Yeni bağlantı oluştur (eskisi geçersiz olur)').click();
  await button('Vazgeç').click();
  await atRest();
  expect(painted.color_link).toBe(first);
});

test('the work that follows from a form is added once, and the customer can be asked about it', async () => {
  const { screen, world, button } = await openForms();
  const work = 'Ön aks balata değişimi';
  await button(`İş kalemlerine ekle (${work} × 1)`).dblClick();
  await expect.element(screen.getByText('1 iş kalemi eklendi.')).toBeVisible();
  expect(world.workItems.filter(({ name }) => name === work)).toHaveLength(1);
  await button('Onay talebine aktar (1 madde)').click();
  await expect.element(screen.getByLabelText('Kalem 1 *')).toHaveValue(work);
});

test('who may not see amounts finds none among the answers', async () => {
  const { screen, key, painted } = await openForms('employee');
  await expect.element(screen.getByText(/Renk adı/)).toBeVisible();
  expect(screen.getByText(/450 TL/).elements()).toEqual([]);
  expect(key(`job-record-${painted.id}`).textContent).toContain('Salt okunur');
});
