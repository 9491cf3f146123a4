import type { AppContext } from '~/core/router/AppContext';
import { MessageError } from '~/core/utils/errors';
import { platform } from '~/platform';
import type { Fix } from '~/platform/location';
import { showLocationDisclosure } from './showLocationDisclosure';

const refusals = {
  denied: 'Konum izni verilmedi.',
  deniedForever: "Konum izni kalıcı reddedilmiş. Ayarlar > Uygulamalar > Ravelo > İzinler'den açabilirsiniz.",
};

/** Where the phone is, once its user has agreed to tell. None when he would rather not. */
export const locatePhone = (context: AppContext): Promise<Fix | undefined> =>
  currentFix(
    'Konum alınamadı. Açık alanda tekrar deneyin.',
    async () => context.mounted && showLocationDisclosure(context),
  );

/**
 * Where the phone is, for a purpose that has been explained already. `mayAsk` comes before the phone's own question.
 */
export async function currentFix(noFix: string, mayAsk = async () => true): Promise<Fix | undefined> {
  try {
    return await locate(mayAsk);
  } catch (error) {
    if (error instanceof MessageError) throw error;
    throw new MessageError(noFix, { cause: error });
  }
}

async function locate(mayAsk: () => Promise<boolean>): Promise<Fix | undefined> {
  const { location } = platform;
  if (!(await location.isEnabled())) {
    throw new MessageError('Konum servisi kapalı. Lütfen telefonun konumunu açın.');
  }
  let permission = await location.permission();
  if (permission === 'denied') {
    if (!(await mayAsk())) return undefined;
    permission = await location.requestPermission();
  }
  if (permission !== 'granted') throw new MessageError(refusals[permission]);
  return location.current({ accuracy: 'high', timeLimitMs: 20_000 });
}
