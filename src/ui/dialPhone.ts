import type { AppContext } from '~/core/router/AppContext';
import { dialled } from '~/core/utils/phoneNumbers';
import { openExternalOrCopy } from './openExternalOrCopy';

/** Opens the dialer with the number; whether it did. Where there is none, the number is copied. */
export const dialPhone = (context: AppContext, phone: string): Promise<boolean> =>
  openExternalOrCopy(context, `tel:${dialled(phone)}`, phone, 'Arama açılamadı; numara');
