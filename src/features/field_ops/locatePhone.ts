/*
 * Asks for the phone's position in a fixed order: location service, permission, disclosure,
 * request, reading. It returns nothing when the disclosure is declined or the page has gone, and
 * throws a `MessageError` when the service is off or the permission is refused.
 */
import type { AppContext } from '~/core/router';
import { MessageError } from '~/core/utils/errors';
import { showLocationDisclosure } from '~/core/widgets/showLocationDisclosure';
import { platform } from '~/platform';
import type { Position } from '~/platform/location';

const refusals = {
  denied: 'Konum izni verilmedi.',
  deniedForever: "Konum izni kalıcı reddedilmiş. Ayarlar > Uygulamalar > Ravelo > İzinler'den açabilirsiniz.",
};

/** Where the phone is, once its user has agreed to tell. None when he would rather not. */
export async function locatePhone(context: AppContext): Promise<Position | undefined> {
  const { location } = platform;
  if (!(await location.isEnabled())) {
    throw new MessageError('Konum servisi kapalı. Lütfen telefonun konumunu açın.');
  }
  let permission = await location.permission();
  // Only a plain "denied" is asked again; "deniedForever" goes straight to its message below.
  if (permission === 'denied') {
    // The disclosure has to be accepted before the permission is requested. The page may have
    // closed during the awaits above, so that is checked before anything is shown.
    if (!context.mounted || !(await showLocationDisclosure(context))) return undefined;
    permission = await location.requestPermission();
  }
  if (permission !== 'granted') throw new MessageError(refusals[permission]);
  return location.current({ accuracy: 'high', timeLimitMs: 20_000 });
}
