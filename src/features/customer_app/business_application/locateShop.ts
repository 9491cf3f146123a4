import { MessageError } from '~/core/utils/errors';
import type { LatLng } from '~/domain/entities/DirectoryBusiness';
import { platform } from '~/platform';
import { askToLocate } from '../place/cityFromDevice';

const REFUSED = {
  denied: 'Müşterinin seni bulması için dükkânının konumu gerekli; izin verip yeniden dene.',
  deniedForever: 'Konum izni kapalı. Telefon ayarlarından Ravelo için konum iznini aç.',
};

/** Where the phone is, as exactly as it can tell: customers will drive there. */
export async function locateShop(): Promise<LatLng> {
  const { location } = platform;
  if (!(await location.isEnabled())) {
    throw new MessageError('Telefonunun konumu kapalı. Konumu açıp yeniden dene.');
  }
  const permission = await askToLocate();
  if (permission !== 'granted') throw new MessageError(REFUSED[permission]);
  const fix = await location
    .current({ accuracy: 'high', timeLimitMs: 25_000 })
    .catch(() => location.lastKnown())
    .catch(() => undefined);
  if (!fix) throw new MessageError('Konum alınamadı. Dükkânın önünde, açık alanda yeniden dene.');
  return { lat: fix.latitude, lng: fix.longitude };
}
