import type { AppContext } from '../router/AppContext';
import { openExternalOrCopy } from './openExternalOrCopy';

/**
 * Opens the dialer with the number; whether it did. Where there is none, the number is copied. Somebody has typed it: "*"
 * and "#" would make another command of it.
 */
export const dialPhone = (context: AppContext, phone: string): Promise<boolean> =>
  openExternalOrCopy(context, `tel:${phone.replace(/[^\d+]/g, '')}`, phone, 'Arama açılamadı; numara');
