import { expect, test } from 'vitest';
import { FormatError, StateError } from '~/core/utils/errors';
import { SharedHistoryRecord } from '~/domain/entities/SharedHistoryRecord';
import { signIn, startSession } from '~/testing/session';
import { ApiSharedHistoryRepository } from './ApiSharedHistoryRepository';

const history = new ApiSharedHistoryRepository();

test('what others did is told of vehicles that the workshop knows itself', async () => {
  const { world } = await signIn('employee');
  const { plate_normalized: plate } = world.sharedHistory[0]!;
  expect((await history.searchByPlate(plate))[0]).toMatchObject({ status: 'delivered', brand: 'Renault' });
  await expect(history.searchByPlate('34XYZ99')).rejects.toEqual(
    new StateError('Yalnız işletmenizde kayıtlı araçların geçmişine bakabilirsiniz.'),
  );
});

test.each([
  [{ locked: true }, new StateError('Ortak geçmiş şu an kilitli.')],
  [{ data: { locked: true, message: 'Günlük sorgu hakkınız doldu.' } }, new StateError('Günlük sorgu hakkınız doldu.')],
  [{ records: { 0: {} } }, expect.any(FormatError)],
  [{ records: ['x'] }, expect.any(FormatError)],
])('a reply of %j is an error', async (body, error) => {
  const { network } = startSession();
  network.intercept = () => Response.json(body);
  await expect(history.searchByPlate('34KLM482')).rejects.toEqual(error);
});

test('only a true lock locks', async () => {
  const { network } = startSession();
  network.intercept = () => Response.json({ data: { locked: 'true', records: null } });
  expect(await history.searchByPlate('34KLM482')).toEqual([]);
});

test.each([
  [{ brand: 'Fiat', model: 'Egea', year: 2019 }, 'Fiat Egea 2019'],
  [{ brand: 'Fiat', model: ' ' }, 'Fiat'],
  [{}, ''],
])('vehicle %j is called "%s"', (json, label) => {
  expect(SharedHistoryRecord.vehicleLabel(SharedHistoryRecord.fromJson(json))).toBe(label);
});
