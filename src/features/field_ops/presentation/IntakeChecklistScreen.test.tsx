import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** The form of an order whose vehicle has just come in. */
async function openForm() {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status }) => status === 'received')!;
  const app = await startApp({ as: 'employee', at: `/orders/${order.id}/intake`, world });
  const { screen } = app;
  const button = (name: string | RegExp) => screen.getByRole('button', { name });
  const choose = async (field: RegExp, option: string) => {
    await button(field).click();
    await button(option).click();
  };
  const checklists = () => world.intakeChecklists.filter(({ service_order_id }) => service_order_id === order.id);
  return { ...app, order, button, choose, checklists };
}

test('what is seen at the door is noted once, and read from then on', async () => {
  const { screen, world, button, choose, checklists } = await openForm();
  const km = screen.getByLabelText('Kilometre *');
  await choose(/^Kabul şablonu/, 'Elektrik arızası kabulü');
  await km.fill('5');
  await choose(/^Kabul şablonu/, 'Araç kabul (standart)');
  await expect.element(km).toHaveValue('');
  await button('Kabul Formunu Kaydet').click();
  await expect.element(screen.getByText("'Kilometre' alanı zorunlu.")).toBeVisible();

  await km.fill(' 118400 ');
  await screen.getByRole('switch', { name: 'Yedek lastik var' }).click();
  const papers = screen.getByRole('switch', { name: 'Ruhsat araçta' });
  await papers.click();
  await expect.element(papers).toBeChecked();
  (papers.element() as HTMLElement).click();
  await expect.element(papers).not.toBeChecked();
  await choose(/^Yakıt seviyesi/, '3/4');
  await button('Kırık').click();
  const sketch = screen.container.querySelector('[data-key="intake-sketch"]')!;
  const { left, bottom } = sketch.getBoundingClientRect();
  sketch.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: left - 1, clientY: bottom + 1 }));
  await expect.element(screen.getByText('1 hasar işareti eklendi.')).toBeVisible();
  await button('Kabul Formunu Kaydet').dblClick();

  await expect.element(screen.getByText('Kabul formu kaydedildi.')).toBeVisible();
  await expect.element(screen.getByText('1 işaret')).toBeVisible();
  expect(checklists()).toHaveLength(1);
  expect(world.requests.findLast(({ method }) => method === 'POST')?.body).toEqual({
    intake_checklist_template_id: 1,
    answers: [
      { label: 'Kilometre', value: '118400' },
      { label: 'Yakıt seviyesi', value: '3/4' },
      { label: 'Ruhsat araçta', value: 'Hayır' },
      { label: 'Yedek lastik var', value: 'Evet' },
    ],
    damage_sketch: [{ x: 0, y: 1, type: 'crack' }],
    customer_signed: false,
  });

  await button('Yeni Form Doldur').click();
  await expect.element(km).toHaveValue('');
  await expect.element(button('Temizle')).not.toBeInTheDocument();
});

test('a form that was begun stays, whatever fails; one that a colleague has filed meanwhile is shown and kept', async () => {
  const { screen, world, network, order, button, choose, checklists } = await openForm();
  await choose(/^Kabul şablonu/, 'Elektrik arızası kabulü');
  const story = screen.getByLabelText('Müşterinin anlattıkları *');
  await story.fill('Çalışmıyor');
  await screen.getByLabelText('Kilometre *').fill('90000');
  await choose(/^Arıza ne zaman/, 'Soğukken');
  network.down = true;
  await button('Kabul Formunu Kaydet').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();

  network.down = false;
  const answers = [{ label: 'Not', value: 'Ön tampon çizik' }];
  world.intakeChecklists.push({ ...world.intakeChecklists[0]!, id: 9_999, service_order_id: order.id, answers });
  await button('Kabul Formunu Kaydet').click();
  await expect.element(screen.getByText('Ön tampon çizik')).toBeVisible();
  await expect.element(story).toHaveValue('Çalışmıyor');
  expect(checklists()).toHaveLength(1);
  await button('Kabul Formunu Kaydet').click();
  await expect.element(button('Yeni Form Doldur')).toBeVisible();
  for (const words of ['Ön tampon çizik', 'Çalışmıyor']) await expect.element(screen.getByText(words)).toBeVisible();
});
