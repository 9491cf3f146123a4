/*
 * Hands a card's link to copyWithNotice with fixed wording, so its callers show the same notice.
 */
import type { AppContext } from '~/core/router';
import { copyWithNotice } from '~/ui/copyWithNotice';

export const copyCardLink = (context: AppContext, link: string): Promise<boolean> =>
  copyWithNotice(context, link, 'Kart linki', { notice: 'Kart linki panoya kopyalandı.' });
