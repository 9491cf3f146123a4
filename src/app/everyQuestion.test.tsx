import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../backend/world';

/** A button that is tapped, or something else that is done. */
type Step = string | (() => Promise<void>);

const tap = (role: 'button' | 'menuitem' | 'radio' | 'switch', name: string | RegExp) => () =>
  page.getByRole(role, { name, exact: true }).first().click();
const type = (field: string, words: string) => () =>
  page.getByRole('textbox', { name: field, exact: true }).fill(words);

/** What is asked before something is lost, where, and how somebody comes to be asked. */
const questions: readonly (readonly [question: string, at: string, steps: readonly Step[]])[] = [
  ['Takip linki iptal edilsin mi?', '/orders/162', ['Diğer işlemler', 'Takip Linki', 'Linki İptal Et']],
  ['Onay talebi iptal edilsin mi?', '/orders/155/approvals', ['İptal Et']],
  [
    'Yeni bağlantı oluşturulsun mu?',
    '/orders/156/job-forms',
    ['Renk onayı bağlantısı oluştur', 'Kapat', 'Yeni bağlantı oluştur (eskisi geçersiz olur)'],
  ],
  ['Fotoğraf silinsin mi?', '/photos/capture?vehicleId=1&orderId=101', ['Fotoğrafı sil']],
  ['Fotoğraf silinsin mi?', '/vehicles/1/gallery', ['Fotoğraf işlemleri', tap('menuitem', 'Fotoğrafı sil')]],
  ['Aracı sil', '/vehicles/1', ['Aracı sil']],
  ['RN-0001-0001 iptal edilsin mi?', '/vehicles/1', ['İptal']],
  ['Bu müşteriyi engelle', '/quote-requests/4054', ['Bu müşteriyi engelle']],
  ['Teklifi geri çek', '/quote-requests/4047', ['Geri çek']],
  ['Talep iptal edilsin mi?', '/supplier-orders/25', ['İptal et']],
  ['Vitrin yayından kaldırılsın mı?', '/marketplace', [tap('switch', /^Vitrin yayında/)]],
  ['Fotoğraf silinsin mi?', '/marketplace', ['Kapak fotoğrafı', 'Sil']],
  ['Profilinizden ve sitenin sayfasından kalkar. Emin misiniz?', '/marketplace', ['Sanayi sitesinden çıkar']],
  ['Linki yenile', '/reviews', ['Linki yenile']],
  ['Programı bitir', '/loyalty', ['Programı bitir']],
  ['Rızayı Geri Çek', '/shift', ['Kabul Ediyorum', 'Rızayı Geri Çek']],
  ['Şifre sıfırlansın mı?', '/users', ['Mustafa Demir için işlemler', tap('menuitem', 'Şifre sıfırla')]],
  ['Diğer tüm oturumlar kapatılsın mı?', '/security/sessions', ['Diğer tüm oturumlardan çıkış yap']],
  ['Eski kayıtları çek', '/shared-history/ayarlar', ['Eski kayıtları ortak geçmişten çek']],
  [
    'Sohbet bitsin mi?',
    '/support/live',
    [type('Mesajınız', 'Plaka okunmuyor'), tap('radio', 'Problem'), 'Canlı sohbete başla', 'Sohbeti bitir'],
  ],
  ['Talep iptal edilsin mi?', '/settings/trades', ['Otopark', 'Onaya Gönder', 'Talebi İptal Et']],
  ['"Fren bakımı" silinsin mi?', '/settings/templates', ['Sil']],
  ['Randevun iptal edilsin mi? İşletmeye haber verilir.', '/m/randevular', ['İptal et']],
  ['Talebin geri çekilsin mi?', '/m/randevular', ['Talebi geri çek']],
  ['Yorumun yayından kalkar ve içeriği silinir. Bu geri alınamaz.', '/m/yorumlarim', ['Kaldır']],
  ['Kırmızı silinsin mi?', '/m/garaj/1', ['Sil']],
  ['"Yağ ve filtre" hatırlatması silinsin mi?', '/m/garaj/1', ['Yağ ve filtre seçenekleri', tap('menuitem', 'Sil')]],
  ['Bağlantı kapatılsın mı? Verdiğin kişiler artık açamaz; geri alınamaz.', '/m/garaj/1', ['Bağlantıyı kapat']],
  ['Talebini geri çekmek istiyor musun? Teklif verenlere haber verilir.', '/m/teklifler/1', ['Talebi geri çek']],
  ['Taslak ve fotoğrafları silinsin mi?', '/m/teklifler/2', ['Taslağı sil']],
  ['Belge silinsin mi?', '/m/kasa', ['Ruhsat seçenekleri', tap('menuitem', 'Sil')]],
];

/** The demo workshop, with what else it may lose. */
function fullWorld() {
  const world = demoWorld();
  world.siteMembership = { industrial_site_id: 2, status: 'verified' };
  world.showcasePhotos.push({ id: 1, business_id: 1, motif: 'front' });
  Object.assign(world.boosts[0]!, { status: 'active', ends_at: '2100-01-01T00:00:00Z' });
  return world;
}

test.each(questions)('"no" to "%s" at %s leaves everything as it is', async (question, at, steps) => {
  const mode = at.startsWith('/m/') ? 'customer' : 'business';
  const { world, atRest } = await startApp({ as: 'owner', customer: 1, mode, at, world: fullWorld() });
  for (const step of steps) await (typeof step === 'string' ? tap('button', step) : step)();
  const no = page.getByRole('dialog', { name: question, exact: true }).getByRole('button', { name: 'Vazgeç' });
  await expect.element(no).toBeVisible();
  await atRest();
  const before = world.requests.length;
  await no.click();
  await atRest();
  expect(world.requests.slice(before).filter(({ method }) => method !== 'GET')).toEqual([]);
});
