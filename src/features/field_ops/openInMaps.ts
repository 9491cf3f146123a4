import { MessageError } from '~/core/utils/errors';
import { platform } from '~/platform';
import type { Position } from '~/platform/location';

/** Shows the place in the phone's map application, or on the web where there is none. */
export async function openInMaps({ latitude, longitude }: Position): Promise<void> {
  const place = `${latitude},${longitude}`;
  const open = (url: string) => platform.urlLauncher.open(url, 'external').catch(() => false);
  if (await open(`geo:${place}?q=${place}(Park%20Konumu)`)) return;
  if (await open(`https://www.google.com/maps/search/?api=1&query=${place}`)) return;
  throw new MessageError('Harita uygulaması açılamadı.');
}
