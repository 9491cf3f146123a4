import { joined } from '~/core/utils/joined';

/** What came of a number of uploads, in words. */
export function photoUploadSummary(uploaded: number, failed: number): string {
  const sentences = [
    uploaded > 0 && `${uploaded} fotoğraf yüklendi.`,
    failed > 0 && `${failed} fotoğraf yüklenemedi; "Tekrar Dene" ile yeniden gönderin.`,
  ];
  return joined(sentences, ' ') || 'Hiçbir fotoğraf yüklenmedi.';
}
