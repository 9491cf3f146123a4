import { MessageError } from '~/core/utils/errors';
import { platform } from '~/platform';
import type { Position } from '~/platform/location';

export const MAP_HOST = import.meta.env.VITE_MAP_HOST || 'https://www.google.com';

/** "41.0082"; "41.0" for a whole number. */
export const degrees = (value: number) => (Number.isInteger(value) ? value.toFixed(1) : String(value));

/** Shows the place by this name in the phone's map application, or on the web where there is none. */
export async function openInMaps({ latitude, longitude }: Position, name: string): Promise<void> {
  const place = `${degrees(latitude)},${degrees(longitude)}`;
  const open = (url: string) => platform.urlLauncher.open(url).catch(() => false);
  if (await open(`geo:${place}?q=${place}(${encodeURIComponent(name)})`)) return;
  if (await open(`${MAP_HOST}/maps/search/?api=1&query=${place}`)) return;
  throw new MessageError('Harita uygulaması açılamadı.');
}
