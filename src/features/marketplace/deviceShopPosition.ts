import type { AppContext } from '~/core/router';
import type { Fix } from '~/platform/location';
import { currentFix } from '~/shared/widgets/locatePhone';
import { showShopLocationDisclosure } from '~/shared/widgets/showLocationDisclosure';

/** Where the phone is, for the shop's place in the showcase; none when its user would rather not tell. */
export async function deviceShopPosition(context: AppContext): Promise<Fix | undefined> {
  if (!(await showShopLocationDisclosure(context))) return undefined;
  return currentFix('Konum alınamadı. Açık alanda tekrar deneyin ya da "Adresten bul"u kullanın.');
}
