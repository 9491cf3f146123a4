/*
 * Tests reading, writing and locking of the part request network, along with the texts for the
 * daily quota. Some tests replace the server's answer to control exactly what is read; another
 * looks at the bodies recorded by the simulated server. The quota rows call plain functions and
 * need no session.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { PartRequest, PartRequestBusiness } from '~/domain/entities/PartRequest';
import { PartRequestsLocked } from '~/domain/entities/PartRequestsLocked';
import { partRequestQuotaBlock, partRequestQuotaLine } from '~/features/part_network/partRequestQuota';
import { signIn } from '~/testing/session';
import { ApiPartRequestsRepository } from './ApiPartRequestsRepository';

const requests = new ApiPartRequestsRepository();

/**
 * Starts a fresh session and gives every later request this same answer, so a world taken from an
 * earlier signIn no longer sees the calls.
 */
async function answering(body: unknown, status = 200) {
  const { network } = await signIn();
  network.intercept = () => Response.json(body, { status });
}

test('what cannot be read is left out', async () => {
  const wanted = { id: '4', brand: ' Honda ', model: ' ', part_name: 'Kayış', created_at: 'dün' };
  // Each entry breaks one requirement: a brand that is not blank, a part name that is text, an id,
  // and being an object at all. The unreadable date and blank model of wanted are tolerated.
  const unreadable = [{ ...wanted, brand: ' ' }, { ...wanted, part_name: 7 }, { ...wanted, id: null }, 'x'];
  await answering({ data: { open: [wanted, ...unreadable], mine: {}, daily_limit: 4.7, can_write: 'true' } });
  const { open, ...rest } = await requests.load();
  // A limit of 4.7 is cut to 4 and a missing count becomes 0. The text 'true' is not taken for a
  // permission, so canWrite stays undefined rather than becoming true or false.
  expect(rest).toEqual({ mine: [], dailyLimit: 4, usedToday: 0, canWrite: undefined });
  expect(open).toHaveLength(1);
  expect(open[0]).toMatchObject({ id: 4, isOpen: true, replied: false, createdAt: undefined });
  expect(PartRequest.title(open[0]!)).toBe('Honda · Kayış');
  expect(PartRequestBusiness.place(open[0]!.business)).toBe('İşletme');
});

test('blanks are not sent, and the server has the last word', async () => {
  const { world } = await signIn();
  await requests.reply(1, '  ');
  expect(world.requests.at(-1)!.body).toEqual({});
  const message = await requests.create({ brand: ' Honda ', model: ' ', partName: 'Kayış', note: '' });
  expect(world.requests.at(-1)!.body).toEqual({ brand: 'Honda', part_name: 'Kayış' });
  expect(message).toBe('İlanınız yayında. Parçası olan ustalar burada görünür.');
  // A message of blanks counts as none, so the repository's own sentence is used.
  await answering({ message: '  ' });
  expect(await requests.close(3)).toBe('İlan kapatıldı.');
});

test('only a lock of the whole network counts as one', async () => {
  await answering({ code: 'trade_locked', message: 'Yalnız motosiklet ustalarına açık.' }, 403);
  await expect(requests.load()).rejects.toThrow(new PartRequestsLocked('Yalnız motosiklet ustalarına açık.'));
  // The same status without the trade_locked code remains an ordinary HttpError.
  await answering({ message: 'Yetkiniz yok.' }, 403);
  await expect(requests.load()).rejects.toBeInstanceOf(HttpError);
});

// No limit means neither line nor block. A count above the limit, 5 of 3, is shown as it is and
// blocks, while a limit of 0 hides the line and says that the account has no access.
test.each([
  [{ usedToday: 9 }, undefined, undefined],
  [{ dailyLimit: 3, usedToday: 1 }, 'Bugün 1/3 ilan (günlük hakkınız).', undefined],
  [{ dailyLimit: 3, usedToday: 5 }, 'Bugün 5/3 ilan (günlük hakkınız).', /doldu \(5\/3\)\. Yarın yeniden/],
  [{ dailyLimit: 0, usedToday: 0 }, undefined, /hesabınızda kapalı/],
])('the quota %j', (quota, line, block) => {
  expect(partRequestQuotaLine(quota)).toBe(line);
  const reason = partRequestQuotaBlock(quota);
  if (block) expect(reason).toMatch(block);
  else expect(reason).toBeUndefined();
});
