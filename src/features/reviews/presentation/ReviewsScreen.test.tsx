import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import type { ReviewRow } from '../../../../backend/seeds/reviews';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './ReviewsScreen';

const lostReply = () => new Response('', { status: 500 });

test('a review that waits is answered; what did not get through stays there, to be corrected', async () => {
  const { screen, world, network, backend } = await startApp({ as: 'owner', at: '/reviews?filtre=cevapsiz' });
  const chip = screen.getByRole('button', { name: /^Cevap bekleyen/ });
  await expect.element(chip).toHaveAttribute('aria-pressed', 'true');
  await expect.element(chip).toHaveTextContent('(1)');
  const answer = screen.getByRole('button', { name: 'Cevap Yaz' });
  const sheet = screen.getByRole('dialog', { name: 'Selim K. yorumuna cevap' });
  const field = sheet.getByRole('textbox', { name: 'Cevabınız' });
  const send = sheet.getByRole('button', { name: 'Cevabı Gönder' });

  await answer.click();
  await field.fill('  ');
  await send.click();
  await expect.element(screen.getByText('Cevap metni boş olamaz.')).toBeVisible();

  network.intercept = async (request) => {
    if (request.method !== 'POST') return undefined;
    await backend.fetch(request);
    return lostReply();
  };
  await answer.click();
  await field.fill(' Sağ ol. ');
  await send.click();
  await expect.element(screen.getByText(/^Sunucuda/)).toBeVisible();
  network.intercept = undefined;
  await expect.element(field).toHaveValue(' Sağ ol. ');
  await field.fill('Sağ olun.');
  await send.click();
  await expect.element(screen.getByText('Cevabınız yayınlandı.')).toBeVisible();
  await expect.element(screen.getByText('Cevap bekleyen yorum yok')).toBeVisible();
  expect(world.reviews.find(({ id }) => id === 1)).toMatchObject({ reply_text: 'Sağ olun.' });
});

test.each<[Partial<ReviewRow>, RegExp]>([
  [{ reply_text: 'Teşekkürler.' }, /^Bu yoruma bu arada başka bir cevap yazıldı: «Teşekkürler\.»/],
  [{ rating: 1 }, /^Yorum bu arada değişti: «1 yıldız, /],
])('an answer is not given to a review that has %j meanwhile', async (news, message) => {
  const { screen, world } = await startApp({ as: 'owner', at: '/reviews?filtre=cevapsiz' });
  await screen.getByRole('button', { name: 'Cevap Yaz' }).click();
  const review = world.reviews.find(({ id }) => id === 1)!;
  const before = review.reply_text;
  Object.assign(review, news);
  await screen.getByRole('textbox', { name: 'Cevabınız' }).fill('Sağ olun.');
  await screen.getByRole('button', { name: 'Cevabı Gönder' }).click();
  await expect.element(screen.getByText(message)).toBeVisible();
  expect(review.reply_text).toBe(news.reply_text ?? before);
});

test('a review is reported with a reason; what did not get through is there for the next attempt', async () => {
  const world = demoWorld();
  world.reviews = world.reviews.filter(({ id }) => id === 1);
  const { screen, network } = await startApp({ as: 'owner', at: '/reviews', world });
  const report = screen.getByRole('button', { name: 'Şikâyet et' });
  await report.click();
  const send = screen.getByRole('button', { name: 'Şikâyeti gönder' });
  await expect.element(send).toBeDisabled();
  await screen.getByRole('radio', { name: 'Diğer' }).click();
  const note = screen.getByLabelText('Not (isteğe bağlı)');
  await note.fill('Başka bir dükkânı anlatıyor.');
  network.intercept = ({ method }) => (method === 'POST' ? lostReply() : undefined);
  await send.click();
  await expect.element(screen.getByText(/^Sunucuda/)).toBeVisible();
  network.intercept = undefined;
  await expect.element(note).toHaveValue('Başka bir dükkânı anlatıyor.');
  await send.click();
  await expect.element(screen.getByText('Şikâyet ettiniz; Ravelo inceliyor.')).toBeVisible();
  expect(world.reviews[0]).toMatchObject({ reported_by_business: true });
});

test('a new link takes the place of the old one, also when the phone never hears of it', async () => {
  const { screen, world, network, phone } = await startApp({ as: 'owner', at: '/reviews' });
  await expect.element(screen.getByText('Hakan Şahin · Davet hazır, yorum bekleniyor')).toBeVisible();
  const copied = async () => {
    await screen.getByRole('button', { name: 'Kopyala' }).click();
    await expect.element(screen.getByText('Link kopyalandı.')).toBeVisible();
    return phone.copied.at(-1);
  };
  const renew = async () => {
    await screen.getByRole('button', { name: 'Linki yenile' }).click();
    await screen.getByRole('button', { name: 'Evet, yenile' }).click();
  };
  await renew();
  await expect.element(screen.getByText('Yorum linki yenilendi. Eski link artık çalışmıyor.')).toBeVisible();
  expect(await copied()).toContain(world.reviewLinkKey);

  network.intercept = ({ method }) => {
    if (method !== 'POST') return undefined;
    world.reviewLinkKey = 'yeni';
    return lostReply();
  };
  await renew();
  await expect.element(screen.getByText(/^Sunucuda/)).toBeVisible();
  expect(await copied()).toContain('/yorum/acik/yeni');
});

test('who may not answer reviews sees none', async () => {
  const { screen, world, atRest } = await startApp({ as: 'accounting', at: '/reviews' });
  await expect.element(screen.getByText('Yorumları yönetme yetkiniz yok')).toBeVisible();
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('/reviews'))).toEqual([]);
});
