/*
 * Plays a member's shift through the whole app, with a phone and a backend held in memory. The
 * tests act through the page and then compare three things: what it says, which shifts the backend
 * holds open, and whether the phone is still being followed. Several of them change the phone, the
 * network or the backend's records midway, behind the page's back.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import type { installMemoryPlatform } from '~/testing/memoryPlatform';

/**
 * Taken from the memory platform itself, so a case that sets a field of the wrong type fails to
 * compile.
 */
type PhoneLocation = ReturnType<typeof installMemoryPlatform>['location'];

const EMPLOYEE = 3;

/**
 * The options are spread last: `{ at: '/settings' }` changes the page and keeps the employee.
 */
async function openShift(options: Parameters<typeof startApp>[0] = {}) {
  const app = await startApp({ as: 'employee', at: '/shift', ...options });
  const { screen, world } = app;
  return {
    ...app,
    tap: (name: string) => screen.getByRole('button', { name, exact: true }).click(),
    says: (words: string | RegExp) => expect.element(screen.getByText(words)).toBeVisible(),
    sent: (path: string) => world.requests.filter((request) => request.path === `/api/shifts/${path}`),
    // Reads the backend's records and not the page, which may lag behind. Tests that run as the
    // owner pass 1.
    openShifts: (userId = EMPLOYEE) => world.shifts.filter((shift) => shift.user_id === userId && !shift.ended_at),
  };
}

test('from the settings to the end of a shift that was open, with its location on the way', async () => {
  const { phone, screen, tap, says, openShifts, world, network, backend } = await openShift({ at: '/settings' });
  await screen.getByRole('button', { name: /^Vardiyam/ }).click();
  await says('Vardiya Açık');
  // The shift is open, but the phone has not given its permission yet, so the pinger's start came
  // to nothing.
  expect(phone.location.followers.size).toBe(0);

  // The blanks around the words are there to be trimmed before the backend gets them.
  await screen.getByLabelText('Şu an ne iş yapıyorsun?').fill(' Araç getiriyor ');
  await tap('Konumu Şimdi Gönder');
  await tap('Kabul et');
  await says('Konum gönderildi.');
  expect(openShifts()[0]?.location).toMatchObject({ latitude: 41.0082, task_context: 'Araç getiriyor' });
  // Sending by hand starts the pinger again, now with the permission. Nobody waits for that start,
  // hence the poll.
  await expect.poll(() => phone.location.followers.size).toBe(1);

  // The page still shows the open shift while it asks how things are.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Only reading is held back. The end of the shift gets through, while the status on the page
  // stays the old one.
  network.intercept = async (request) => {
    if (request.method === 'GET') await released;
    return backend.fetch(request);
  };
  await tap('İş Sonu Yap');
  await says('İş Sonu yapıldı; konum paylaşımı durdu.');
  await screen.getByLabelText('Şu an ne iş yapıyorsun?').fill('Çay');
  // The old status is still on show, so it is `end` itself that has stopped the pinger; typing a
  // new task must not start it again.
  expect([phone.location.followers.size, openShifts().length]).toEqual([0, 0]);
  release();
  await says('Şu an vardiyada değilsiniz.');
  expect([phone.location.followers.size, world.shifts.length]).toEqual([0, 3]);
});

// Each row holds the phone's state, the button that answers the question (undefined where none is
// asked), the notes expected besides the success message, and the number of positions sent. Only
// the last row has everything a position needs.
test.each<[Partial<PhoneLocation>, answer: string | undefined, notes: string[], pings: number]>([
  [{ enabled: false }, undefined, [], 0],
  [{ allowed: 'deniedForever' }, undefined, ['Konum izni olmadığı için vardiya konumu paylaşılamıyor.'], 0],
  [{}, 'Şimdi değil', [], 0],
  [{ answer: 'denied' }, 'Kabul et', [], 0],
  [{ position: undefined }, 'Kabul et', [], 0],
  [{}, 'Kabul et', [], 1],
])('a shift begins on a phone with %j, and "%s" to the question', async (state, answer, notes, pings) => {
  const { phone, tap, says, sent, openShifts } = await openShift({ as: 'owner' });
  Object.assign(phone.location, state);
  await tap('Kabul Ediyorum');
  await tap('İş Başı Yap');
  if (answer) await tap(answer);
  if (answer === 'Şimdi değil') {
    await says("Konum paylaşılmadan devam ediliyor. İzni bir sonraki İş Başı'nda verebilirsiniz.");
  }
  // After "Şimdi değil" this message waits until the note about going on without a location has
  // gone.
  await says('İş Başı yapıldı — iyi çalışmalar!');
  for (const note of notes) await says(note);
  await says('Vardiya Açık');
  expect(openShifts(1)).toHaveLength(1);
  await expect.poll(() => sent('ping')).toHaveLength(pings);
});

test('a shift whose end was not heard of is over all the same', async () => {
  const { network, tap, says, openShifts } = await openShift();
  await says('Vardiya Açık');
  // The request arrives but its answer does not: the page reports no connection, yet the backend
  // has closed the shift.
  network.deaf = true;
  await tap('İş Sonu Yap');
  await says(/^İnternet bağlantısı yok/);
  expect(openShifts()).toHaveLength(0);
  network.deaf = false;
  // The second try meets a shift that is already closed and has to succeed, because `end` stops
  // the pinger only after the server's answer.
  await tap('İş Sonu Yap');
  await says('İş Sonu yapıldı; konum paylaşımı durdu.');
  await says('Şu an vardiyada değilsiniz.');
});

test('a shift that the server has closed meanwhile is over with the next position, whoever sends it', async () => {
  const { phone, tap, says, container, openShifts } = await openShift();
  await says('Vardiya Açık');
  const [shift] = openShifts();
  // Closed in the backend alone; the page goes on showing an open shift until a position is
  // refused.
  shift!.ended_at = '2025-03-14T12:00:00Z';
  await tap('Konumu Şimdi Gönder');
  await tap('Kabul et');
  await says('Vardiyanız kapalı; konum paylaşımı durdu.');
  await says('Şu an vardiyada değilsiniz.');

  shift!.ended_at = null;
  // Makes the page load the status anew, which starts the pinger for the reopened shift.
  bumpDataVersionRef(container);
  await expect.poll(() => phone.location.followers.size).toBe(1);
  shift!.ended_at = '2025-03-14T12:00:00Z';
  // This time the phone reports the position and the pinger sends it. Its throttle is empty after
  // the stop, so the five minutes don't hold it back.
  phone.location.move();
  await says('Şu an vardiyada değilsiniz.');
});

test('the consent can be taken back, and the location with it', async () => {
  const { container, phone, screen, tap, says, sent, openShifts, atRest } = await openShift();
  phone.location.allowed = 'granted';
  await says('Vardiya Açık');
  // The permission came after the page had opened, so the status must load once more before the
  // pinger follows.
  bumpDataVersionRef(container);
  await expect.poll(() => phone.location.followers.size).toBe(1);
  await tap('Rızayı Geri Çek');
  await tap('Vazgeç');
  await atRest();
  expect(sent('consent/revoke')).toHaveLength(0);
  await tap('Rızayı Geri Çek');
  // The button on the page has the same name, so the search is limited to the dialog.
  await screen.getByRole('dialog').getByRole('button', { name: 'Rızayı Geri Çek' }).click();
  await says('Konum Paylaşımı Açık Rızası');
  expect([phone.location.followers.size, openShifts().length]).toEqual([0, 0]);
});
