import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { answerChat } from '../../../../backend/routes/supportChats';
import { demoWorld } from '../../../../backend/world';

test('from the settings to an answer, and on to another chat', async () => {
  const { screen, router, world, phone } = await startApp({ as: 'employee', at: '/settings' });
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  await screen.getByRole('button', { name: 'Destek' }).click();
  await press('Canlı destek');
  await expect.element(screen.getByText(/^Çevrimiçiyiz/)).toBeVisible();

  await screen.getByRole('textbox', { name: 'E-posta' }).fill('emre@ravelo.e');
  await press('Canlı sohbete başla');
  await expect.element(screen.getByText('Mesajınız 2-1000 karakter olmalı.')).toBeVisible();
  await expect.element(screen.getByText(/^Geçerli bir e-posta adresi/)).toBeVisible();
  await expect.element(screen.getByText(/^Bir konu seçin/)).toBeVisible();

  await screen.getByRole('textbox', { name: 'Mesajınız', exact: true }).fill('Plaka okunmuyor');
  await press('KVKK aydınlatma metni');
  expect(router.current?.path).toBe('/kvkk');
  router.back();
  const problem = screen.getByRole('radio', { name: 'Problem' });
  await problem.click();
  await problem.click();
  await expect.element(problem).not.toBeChecked();
  await problem.click();
  await screen.getByRole('textbox', { name: 'E-posta' }).fill('');
  await press('Canlı sohbete başla');

  const messages = screen.getByRole('log', { name: 'Sohbet mesajları' });
  await expect.element(messages).toHaveTextContent(/· Problem.*Emre Yıldız · \d\d:\d\d.*Plaka okunmuyor/);
  answerChat(world.supportChats[0]!, 'Plaka ıslak mı?');
  phone.resume();
  await expect.element(messages).toHaveTextContent(/Ravelo destek · \d\d:\d\dPlaka ıslak mı\?/);

  await press('Sohbeti bitir');
  await press('Evet, bitir');
  await expect.element(screen.getByText('Bu sohbet kapandı.')).toBeVisible();
  await press('Yeni sohbet başlat');
  await expect.element(screen.getByLabelText('Ad Soyad')).toHaveValue('Emre Yıldız');
});

test('the chat is there again when its page is, with the latest message in view, and a draft outlives a lost connection', async () => {
  const world = demoWorld();
  const { screen, router, network } = await startApp({ as: 'owner', at: '/support/live', world });
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  await screen.getByRole('textbox', { name: 'Mesajınız', exact: true }).fill(`Merhaba ${'a'.repeat(200)}`);
  await screen.getByRole('radio', { name: 'Soru' }).click();
  await press('Canlı sohbete başla');
  await expect.element(screen.getByRole('log')).toBeVisible();
  for (let i = 1; i <= 20; i++) answerChat(world.supportChats[0]!, `${i}. satır`);
  router.go('/dashboard');
  router.go('/support/live');
  await expect.element(screen.getByText('20. satır')).toBeInViewport();
  const messages = screen.getByRole('log').element();
  expect(messages.scrollWidth, 'a long word is broken').toBe(messages.clientWidth);

  const draft = screen.getByRole('textbox', { name: 'Mesajınızı yazın' });
  await draft.fill('Teşekkürler');
  network.down = true;
  await press('Gönder');
  await expect.element(screen.getByRole('alert')).toHaveTextContent('İnternet bağlantısı yok.');
  const line = Promise.withResolvers<void>();
  network.intercept = async () => {
    await line.promise;
    throw new TypeError('Failed to fetch');
  };
  network.down = false;
  await press('Gönder');
  router.go('/dashboard');
  line.resolve();
  await expect.element(screen.getByText(/^Canlı destek: İnternet bağlantısı yok/)).toBeVisible();
  network.intercept = undefined;
  router.go('/support/live');
  await expect.element(draft).toHaveValue('Teşekkürler');
  await press('Gönder');
  await expect.element(draft).toHaveValue('');
  await expect.element(screen.getByText('Teşekkürler')).toBeInViewport();
});

test('what was being typed as the support team closed the chat begins the next one, also after leaving the page', async () => {
  const { screen, router, world, phone } = await startApp({ as: 'owner', at: '/support/live' });
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  const message = screen.getByRole('textbox', { name: 'Mesajınız', exact: true });
  await message.fill('Plaka okunmuyor');
  await screen.getByRole('radio', { name: 'Soru' }).click();
  await press('Canlı sohbete başla');
  await screen.getByRole('textbox', { name: 'Mesajınızı yazın' }).fill('Sabahtan beri');
  world.supportChats[0]!.status = 'closed';
  phone.resume();
  await expect.element(screen.getByText('Bu sohbet kapandı.')).toBeVisible();
  router.go('/dashboard');
  router.go('/support/live');
  await press('Yeni sohbet başlat');
  await expect.element(message).toHaveValue('Sabahtan beri');
});
