/*
 * Finds the province a phone is in, in steps that build on each other: permission, position, then
 * a lookup in the directory. Each step that yields nothing throws a StateError with a sentence for
 * the user, and the later steps do not run.
 */
import type { Container } from '~/core/container';
import { StateError } from '~/core/utils/errors';
import { directoryRepositoryProvider } from '~/data/providers/directoryRepositoryProvider';
import type { LatLng } from '~/domain/entities/DirectoryBusiness';
import { platform } from '~/platform';
import type { LocationPermission } from '~/platform/location';
import { customerPositionProvider } from './CustomerCityController';

type Source = Pick<Container, 'read'>;

/**
 * The type matters: useLocate shows the message of a StateError as it is and puts its own text in
 * place of other errors.
 */
const orFromList = (reason: string) => new StateError(`${reason} İli listeden seçebilirsin.`);

/** Asks the user once, if that is still open. */
export async function askToLocate(): Promise<LocationPermission> {
  const permission = await platform.location.permission();
  return permission === 'denied' ? platform.location.requestPermission() : permission;
}

export async function positionFromDevice(container: Source): Promise<LatLng> {
  if (!(await platform.location.isEnabled())) throw orFromList('Telefonun konumu kapalı.');
  if ((await askToLocate()) !== 'granted') throw orFromList('Konum izni verilmedi.');
  // A province needs no exact fix, so low accuracy will do. A rejection, such as one after the 15
  // seconds, becomes undefined and gets its own sentence below.
  const fix = await platform.location.current({ accuracy: 'low', timeLimitMs: 15_000 }).catch(() => undefined);
  if (!fix) throw orFromList('Konum alınamadı.');
  const position = { lat: fix.latitude, lng: fix.longitude };
  // Stored before the province is looked up, so the position stays known even if that lookup
  // fails.
  container.read(customerPositionProvider.controller).state = position;
  return position;
}

export async function cityFromDevice(container: Source): Promise<string> {
  const { lat, lng } = await positionFromDevice(container);
  const city = await container.read(directoryRepositoryProvider).cityAt(lat, lng);
  if (!city) throw orFromList('Konumundan il bulunamadı.');
  return city;
}
