import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { StateError } from '~/core/utils/errors';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { signIn } from '~/testing/session';
import { ApiShiftRepository } from './ApiShiftRepository';

const shifts = new ApiShiftRepository();

test('a shift begins with consent, and its end is the order to stop sending the location', async () => {
  const { world, network } = await signIn();
  await expect(shifts.startShift()).rejects.toEqual(new StateError('Önce konum paylaşımı için açık rıza verin.'));
  expect((await shifts.giveConsent()).consentGivenAt).toBeDefined();
  await shifts.startShift();
  expect(MyShiftStatus.hasOpenShift(await shifts.getMyStatus())).toBe(true);

  await shifts.ping({ latitude: 0, longitude: 29.1, accuracy: 12.5, taskContext: '' });
  expect(world.requests.at(-1)!.body).toStrictEqual({ latitude: 0, longitude: 29.1, accuracy: 12.5 });
  await shifts.ping({ latitude: 41, longitude: 29.1, accuracy: 0, taskContext: ' Yolda' });
  expect(world.requests.at(-1)!.body).toMatchObject({ task_context: ' Yolda' });
  expect((await shifts.getLive()).at(-1)!.location).toMatchObject({ latitude: 41, taskContext: 'Yolda' });

  const ping = { latitude: 41, longitude: 29.1, accuracy: 12 };
  network.down = true;
  await expect(shifts.ping(ping)).rejects.toBeInstanceOf(HttpError);
  network.down = false;
  await shifts.endShift();
  await expect(shifts.ping(ping)).rejects.toBeInstanceOf(StateError);
});

test('taking the consent back ends the shift', async () => {
  await signIn('employee');
  expect(await shifts.revokeConsent()).toEqual({ consentGivenAt: undefined, activeShift: undefined });
});

test.each([
  [{ active_shift: { id: 1, ended_at: '2025-03-04T17:00:00Z' } }, false],
  [{ active_shift: { id: 1 } }, true],
  [{ active_shift: null }, false],
])('%j', (json, isOpen) => {
  expect(MyShiftStatus.hasOpenShift(MyShiftStatus.fromJson(json))).toBe(isOpen);
});
