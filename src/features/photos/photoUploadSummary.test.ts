import { expect, test } from 'vitest';
import { photoUploadSummary } from './photoUploadSummary';

test.each([
  [4, 1, '4 fotoğraf yüklendi. 1 fotoğraf yüklenemedi; "Tekrar Dene" ile yeniden gönderin.'],
  [2, 0, '2 fotoğraf yüklendi.'],
  [0, 0, 'Hiçbir fotoğraf yüklenmedi.'],
])('%i uploaded and %i failed: %s', (uploaded, failed, summary) => {
  expect(photoUploadSummary(uploaded, failed)).toBe(summary);
});
