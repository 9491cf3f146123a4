import { inDays } from '../figures.ts';

/** What is written with so many stars. */
const REVIEWS: Record<number, readonly string[]> = {
  3: [
    'İşçilik iyi ama söyledikleri günden bir gün geç bitti.',
    'Sonuçtan memnunum, telefonda ulaşmak zor oldu.',
    'Fiyat ortalama, biraz beklettiler.',
  ],
  4: [
    'İşçilik iyi, biraz beklettiler.',
    'Temiz çalışıyorlar, park yeri dar.',
    'Parçayı gösterip anlattılar, güven verdi.',
    'Randevu saatinde aldılar, yarım gün sürdü.',
  ],
  5: [
    'Söyledikleri saatte teslim ettiler, fiyat konuştuğumuz gibiydi.',
    'İlgili ve dürüst bir usta, gereksiz iş çıkarmadı.',
    'İkinci gelişim, yine memnun kaldım.',
    'Önce fiyatı söylediler, sonra işe başladılar.',
    'Teslimde yapılanı tek tek anlattılar.',
  ],
};
const REVIEWERS =
  'Selim K.,Aylin T.,Mert D.,Hatice Ö.,Burak Y.,Nazlı E.,Orhan B.,Gül S.,Cem U.,Emine A.,Tolga Ç.'.split(',');

/** So many reviews of a workshop, newest first, that come to this average. */
export function writtenReviews(number: number, count: number, average: number) {
  const one = <T>(choices: readonly T[], i: number) => choices[(number + i) % choices.length];
  return Array.from({ length: count }, (_, i) => {
    // The stars of the first so many come to the average, whatever it is.
    const rating = Math.round(average * (i + 1)) - Math.round(average * i);
    return {
      id: number * 1_000 + i,
      rating,
      customer_name: one(REVIEWERS, i),
      comment: one(REVIEWS[rating]!, i),
      reply_text: i % 4 === 0 ? 'Teşekkür ederiz, yine bekleriz.' : null,
      published_at: inDays(-3 * i - 1),
      verified: i % 2 === 0,
    };
  });
}
