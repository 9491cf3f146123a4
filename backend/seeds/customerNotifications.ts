/*
 * Lists fixed notices for account 1, each placed in time by how many days ago it came.
 */
import { ago } from '../figures.ts';
import type { Row } from '../Row.ts';

/** What vehicle owners were told lately, newest first. */
export function customerNotifications() {
  const notification = (
    id: number,
    daysAgo: number,
    read: boolean,
    title: string,
    url: string,
    body?: string,
  ): Row => ({
    id,
    account_id: 1,
    title,
    body: body ?? null,
    url,
    read,
    created_at: ago(daysAgo),
  });
  // Nothing sorts these, so a new notice belongs at its place by age. The ages fit other seeds:
  // the inspection notice of 6 days ago speaks of one month, and garage.ts sets that date 24 days
  // ahead. demoDay.test.ts expects the published review between the notices of 6.85 and 2.6 days
  // ago.
  return {
    customerNotifications: [
      notification(
        5,
        0.05,
        false,
        'Randevun onaylandı',
        '/hesabim/randevular',
        'Aydın Oto Servis seni bekliyor. Günü ve saati randevularında.',
      ),
      notification(4, 2.6, true, 'Yorumuna cevap geldi', '/hesabim/yorumlar'),
      notification(3, 6, true, 'Muayene tarihin yaklaşıyor', '/hesabim/araclar/1', 'Muayenene bir ay kaldı.'),
      notification(
        2,
        6.85,
        true,
        'Aracın hazır, deneyimini paylaş',
        '/yorum/l/aydin-oto-7Kq2',
        'Yorumun diğer araç sahiplerine yol gösterir.',
      ),
      notification(1, 30, true, "Ravelo'ya hoş geldin", '/hesabim/garaj', 'Garajına aracını ekleyerek başla.'),
    ],
  };
}
