import type { AppContext } from '~/core/router';
import { openExternalOrCopy } from '~/core/widgets/openExternalOrCopy';

/** Opens the dialer with the number; whether it did. Where there is none, the number is copied. */
export const dialPhone = (context: AppContext, phone: string): Promise<boolean> =>
  openExternalOrCopy(context, `tel:${phone}`, phone, 'Arama açılamadı; numara');
