/*
 * Runs the bookings, favourites, reviews and stored papers of a signed-in customer against the
 * test session's server. Most steps go through the repositories and then compare their answer with
 * a second look, either at the server's own records or through another call. Replies that the
 * server would not give by itself are put in through `network.intercept`, and the entities'
 * conversions are checked directly.
 */
import { expect, test } from 'vitest';
import { BookingCalendarData, BookingDay } from '~/domain/entities/Appointment';
import { MyReview } from '~/domain/entities/MyReview';
import { VaultFile, vaultSize } from '~/domain/entities/VaultState';
import { startSession } from '~/testing/session';
import { ApiActivityRepository } from './ApiActivityRepository';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiVaultRepository } from './ApiVaultRepository';

const activity = new ApiActivityRepository();
const SLUG = 'aydin-oto-servis';

/**
 * The repositories take the token as an argument, so it is handed out together with the session's
 * `world` and `network`.
 */
async function signIn() {
  const session = startSession();
  const { token } = await new ApiCustomerAccountRepository().login('zeynep@example.com', 'ravelo123');
  return { ...session, token };
}

test('a time is booked once, moved and cancelled, and the workshop sees it', async () => {
  const { token, world } = await signIn();
  const { days } = await activity.slots(SLUG);
  // The calendar is public: its request carries no token, although a customer has signed in.
  expect(world.requests.at(-1)!.headers.authorization).toBeUndefined();
  const free = days.filter(BookingDay.hasFree).flatMap(({ slots }) => slots.filter(({ available }) => available));
  const wish = {
    slug: SLUG,
    slotAt: free[0]!.start,
    phone: '05325550155',
    photos: [],
    savePhone: false,
  };
  // Both calls carry the client token 'a', so the second is answered with the first booking
  // instead of making another.
  const [{ value: booked }, { value: again }] = [
    await activity.book(token, wish, 'a'),
    await activity.book(token, wish, 'a'),
  ];
  expect(again.id).toBe(booked.id);
  expect(booked).toMatchObject({ businessName: 'Aydın Oto Servis', canCancel: true, canWithdraw: false });
  const moved = await activity.reschedule(token, booked.id, free.at(-1)!.start);
  expect([moved.message, moved.value.slotAt]).toEqual(['Randevu saatin değişti.', free.at(-1)!.start]);
  await activity.cancelBooking(token, booked.id);
  expect(world.appointmentRequests.find(({ id }) => id === booked.id)).toMatchObject({
    business_id: 1,
    slot_state: 'cancelled',
  });
  // A new client token makes this a booking of its own; with 'a' it could pass for a repetition of
  // the first.
  await expect(activity.book(token, { ...wish, slotAt: '2020-01-01T09:00:00Z' }, 'b')).rejects.toMatchObject({
    code: 'slot_unavailable',
  });
  // An unknown workshop gives an empty calendar, not an error.
  expect(await activity.slots('yok')).toEqual(BookingCalendarData.none);
});

test('a favourite is one until it is none', async () => {
  const { token } = await signIn();
  expect(await activity.isFavorite(token, SLUG)).toBe(true);
  expect(await activity.setFavorite(token, SLUG, false)).toBe(false);
  expect(await activity.favorites(token)).toEqual([]);
});

test('an edited review keeps what was not edited, whatever its criteria are called', () => {
  const review = MyReview.fromJson({
    id: 1,
    pros: [' Hızlı '],
    criteria: [
      { key: 'rating', value: 1 },
      { key: 'price', value: 4.9 },
    ],
  })!;
  // The new rating 5 wins over the criterion that is also called 'rating', with its 1. The price
  // 4.9 is cut to 4, where rounding would give 5, and ' Hızlı ' loses its spaces.
  expect(MyReview.toJson(review, 5)).toEqual({
    rating: 5,
    price: 4,
    comment: null,
    customer_name: '',
    pros: ['Hızlı'],
    cons: [],
    tags: [],
  });
});

test('a paper is kept, and its name on the phone leads nowhere else', async () => {
  const { token, network } = await signIn();
  const vault = new ApiVaultRepository();
  const { files, canUpload } = await vault.list(token);
  expect([files.at(-1), canUpload]).toMatchObject([{ kindLabel: 'Sigorta', vehicleLabel: '34 ZYN 415' }, true]);
  expect(await (await vault.download(token, 1)).text()).toMatch(/^%PDF/);
  await expect(vault.download(token, 99)).rejects.toMatchObject({ code: 'not_found', message: 'Belge bulunamadı.' });
  // A Wi-Fi login page answers with status 200 and HTML, which must count neither as the paper nor
  // as a finished removal.
  network.intercept = () => new Response('<html>Wi-Fi</html>', { headers: { 'Content-Type': 'text/html' } });
  for (const request of [vault.download(token, 1), vault.remove(token, 1)]) {
    await expect(request).rejects.toThrow('Sunucudan beklenmeyen yanıt geldi. Lütfen tekrar dene.');
  }
  // The extension brings path steps along, and none of them may get into the file name.
  const file = VaultFile.fromJson({ id: 4, kind: 'x', mime: 'application/pdf', extension: 'pdf/../x' })!;
  expect(VaultFile.fileName(file)).toBe('ravelo-belge-4.pdf');
  // Kilobytes are rounded up, so 1025 bytes make 2 KB, and one byte less than a megabyte still
  // reads 1024 KB. From 1,048,576 bytes on it is megabytes, with a decimal comma: 1,572,864 /
  // 1,048,576 = 1,5.
  expect([0, 1, 1025, 1_048_575, 1_048_576, 1_572_864, 1_610_612_736].map(vaultSize)).toEqual([
    '0 KB',
    '1 KB',
    '2 KB',
    '1024 KB',
    '1 MB',
    '1,5 MB',
    '1,5 GB',
  ]);
});
