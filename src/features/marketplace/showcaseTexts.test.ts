import { expect, test } from 'vitest';
import type { IndustrialSiteMembership } from '~/domain/entities/IndustrialSite';
import { industrialSiteText } from './industrialSiteText';
import { addService } from './serviceList';
import { showcaseUploadSummary } from './showcaseUploadSummary';

const site = (status: IndustrialSiteMembership['status'], more = {}) => ({ status, siteName: 'Yeni Sanayi', ...more });

test.each([
  [site('pending'), 'Doğrulama bekliyor · Yeni Sanayi. Sonuçlanınca bildirim gelir.'],
  [
    site('rejected', { decisionReason: 'Adres uymuyor.. ' }),
    'Doğrulanamadı: Adres uymuyor. Bilgileri düzeltip yeniden gönderebilirsiniz.',
  ],
  [site('rejected'), 'Doğrulanamadı. Bilgileri düzeltip yeniden gönderebilirsiniz.'],
  [
    site('verified', { memberCount: 2 }),
    'Yeni Sanayi · Doğrulandı. Sitenin sayfası, sitede en az 3 doğrulanmış dükkân olunca açılır; şu an 2.',
  ],
  [site('removed'), industrialSiteText(undefined)],
])('%o', (membership, text) => {
  expect(industrialSiteText(membership)).toBe(text);
});

test('a service is listed once, however it is typed', () => {
  expect(addService(['Rot ayarı'], '  Klasik   araç ')).toEqual(['Rot ayarı', 'Klasik araç']);
  expect(addService(['Rot ayarı'], 'ROT  ayarı')).toEqual(['Rot ayarı']);
  expect(addService([], 'x'.repeat(130))).toEqual(['x'.repeat(120)]);
  const full = Array.from({ length: 50 }, (_, i) => `İş ${i}`);
  expect(addService(full, 'Bir fazla')).toEqual(full);
});

test.each([
  [1, 0, 'Fotoğraf eklendi'],
  [3, 1, '3 fotoğraf eklendi, 1 yüklenemedi'],
  [0, 1, 'Fotoğraf yüklenemedi.'],
  [0, 2, '2 fotoğraf yüklenemedi.'],
])('%i uploaded, %i failed: %s', (uploaded, failed, summary) => {
  expect(showcaseUploadSummary(uploaded, failed)).toBe(summary);
});
