import { expect, test } from 'vitest';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { startApp } from '~/testing/app';
import { answerRequest } from '../../../../backend/routes/supportRequests';
import { supportListProvider } from '../supportListProvider';

test('a request is checked, sent once, and confirmed while the list loads anew', async () => {
  const { screen, world, phone, network, router } = await startApp({ as: 'owner', at: '/support' });
  const send = screen.getByRole('button', { name: 'Gönder' });
  await expect.element(screen.getByText(/kemal@aydinoto\.example adresinize de gönderilir\.$/)).toBeVisible();
  await screen.getByLabelText('Başlık').fill('ab ');
  await screen.getByLabelText('Mesajınız').fill('123456789');
  await send.click();
  for (const error of ['Konu seçin.', 'Başlık en az 3 karakter olmalı.', 'Mesaj en az 10 karakter olmalı.']) {
    await expect.element(screen.getByText(error)).toBeVisible();
  }

  await screen.getByRole('button', { name: 'Konu' }).click();
  await screen.getByRole('button', { name: 'Cihazlar' }).click();
  await expect.element(screen.getByText(/seri numarasını yazarsanız/)).toBeVisible();
  await screen.getByLabelText('Başlık').fill('Yazıcı sessiz');
  await screen.getByLabelText('Mesajınız').fill('Etiket yazıcısı hiç ses vermiyor');
  const left = Promise.withResolvers<Response>();
  network.intercept = ({ method }) => (method === 'POST' ? left.promise : undefined);
  await send.click();
  router.go('/dashboard');
  left.resolve(Response.json({}, { status: 500 }));
  await expect.element(screen.getByText(/^Destek: Sunucuda geçici bir hata var/)).toBeVisible();
  network.intercept = undefined;
  router.go('/support');
  await send.dblClick();
  await expect.element(screen.getByText(/^Talebiniz alındı\. Referans numaranız: RD-/)).toBeVisible();
  const [request] = world.supportRequests;
  await expect.element(screen.getByLabelText('Mesajınız')).toHaveValue('');
  await expect.element(screen.getByText(/seri numarasını yazarsanız/)).not.toBeInTheDocument();
  await expect.element(screen.getByText('Yazıcı sessiz')).toBeVisible();
  expect(world.requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
  await screen.getByRole('button', { name: request!.reference }).click();
  expect(phone.copied).toEqual([request!.reference]);
});

test('without a list there is a way to ask for it again; with one, answers are read below their request', async () => {
  const { screen, world, network, router } = await startApp({ as: 'accounting' });
  answerRequest(world.supportRequests[0]!, 'Yenisini gönderiyoruz.');
  network.intercept = ({ url }) => (url.includes('support') ? Response.json({}, { status: 500 }) : undefined);
  router.go('/support');
  await expect.element(screen.getByText(/^Destek talepleriniz yüklenemedi/)).toBeVisible();
  await expect.element(screen.getByText('destek@ravelo.example')).toBeVisible();
  network.intercept = undefined;
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('Yenisini gönderiyoruz.')).toBeVisible();
  await expect.element(screen.getByText(/^Ravelo Destek · \d\d\.\d\d\.\d{4} \d\d:\d\d$/).first()).toBeVisible();
});

async function writeRequest(screen: Awaited<ReturnType<typeof startApp>>['screen']) {
  await screen.getByRole('button', { name: 'Konu' }).click();
  await screen.getByRole('button', { name: 'Cihazlar' }).click();
  await screen.getByLabelText('Başlık').fill('Yazıcı sessiz');
  await screen.getByLabelText('Mesajınız').fill('Etiket yazıcısı hiç ses vermiyor');
}

test('a request that fails after its page has gone is told of, and there again', async () => {
  const { screen, router, network } = await startApp({ as: 'owner', at: '/support' });
  await writeRequest(screen);
  const line = Promise.withResolvers<void>();
  network.intercept = async () => {
    await line.promise;
    throw new TypeError('Failed to fetch');
  };
  await screen.getByRole('button', { name: 'Gönder' }).click();
  router.go('/settings');
  line.resolve();
  await expect.element(screen.getByText(/^Destek: İnternet bağlantısı yok/)).toBeVisible();
  router.go('/support');
  await expect.element(screen.getByLabelText('Mesajınız')).toHaveValue('Etiket yazıcısı hiç ses vermiyor');
});

test('that the line is down is said once, though the list can not be read either', async () => {
  const { screen, network, container } = await startApp({ as: 'owner', at: '/support' });
  await writeRequest(screen);
  network.down = true;
  await screen.getByRole('button', { name: 'Gönder' }).click();
  await expect.poll(() => container.read(supportListProvider).error).toBeDefined();
  expect(container.read(snackMessengerProvider).state).toBeUndefined();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
});
