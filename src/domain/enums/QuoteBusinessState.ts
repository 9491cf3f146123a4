/*
 * The states of a quote request as the workshop sees them, so labels address it. `cancelled` has a
 * double l here.
 */
import { enumTable } from '~/core/utils/enums';

export const QuoteBusinessState = enumTable({
  fresh: 'Yeni',
  offered: 'Teklif verdiniz',
  won: 'Kabul edildi',
  lost: 'Seçilmedi',
  cancelled: 'Talep geri çekildi',
  expired: 'Süresi doldu',
  dismissed: 'Pas geçildi',
  reported: 'Bildirdiniz',
  withdrawn: 'Teklifi geri çektiniz',
  closed: 'Kapandı',
});
export type QuoteBusinessState = keyof typeof QuoteBusinessState;
