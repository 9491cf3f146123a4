import { expect, test } from 'vitest';
import { VehicleKeyState } from '~/domain/entities/VehicleKeyState';
import { signIn } from '~/testing/session';
import { ApiVehicleKeyRepository } from './ApiVehicleKeyRepository';

const keys = new ApiVehicleKeyRepository();

test('a key moves on, and its way is kept', async () => {
  const { world } = await signIn('employee');
  world.keyMoves = [];
  expect(await keys.getKeyState('7')).toEqual({ key: undefined, movements: [] });
  await keys.updateKey('7', { toStatus: 'cabinet', cabinetLocation: 'Slot 7', holderText: '', note: '' });
  expect(world.requests.at(-1)!.body).toStrictEqual({ to_status: 'cabinet', cabinet_location: 'Slot 7' });

  const key = await keys.updateKey('7', { toStatus: 'with_staff', holderText: 'Emre' });
  expect(key).toEqual({ currentStatus: 'with_staff', currentHolderText: 'Emre' });
  const state = await keys.getKeyState('7');
  expect(state.key).toEqual(key);
  expect(state.movements.map(({ fromStatus, toStatus }) => [fromStatus, toStatus])).toEqual([
    ['cabinet', 'with_staff'],
    [undefined, 'cabinet'],
  ]);
  await expect(keys.updateKey('7', { toStatus: '' })).rejects.toThrow('Yeni durum alanı zorunludur.');
});

test('a key without a status has just been received', () => {
  expect(VehicleKeyState.fromJson({ key: {} }).key?.currentStatus).toBe('received');
});
