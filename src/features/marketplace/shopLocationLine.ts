import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';

const SOURCES = new Map([
  ['address', 'Adresinizden bulunup sizin onayınızla kaydedildi. Dükkândaysanız aşağıdaki düğmeyle düzeltebilirsiniz.'],
  ['district', 'Açık adres bulunamadığı için ilçe merkezi kaydedildi. Dükkândayken düzeltmeniz önerilir.'],
  ['device', 'Dükkândan alındı.'],
]);

/** Whether customers can find the shop on the map, and how its place is known. */
export function shopLocationLine(profile: MarketplaceProfile | undefined): { status: string; note: string } {
  if (profile?.lat === undefined || profile.lng === undefined) {
    return { status: 'Konum kaydedilmedi', note: 'Konum yokken müşteri size uzaklığını göremez.' };
  }
  const { locationArea, locationSource = '' } = profile;
  return {
    status: locationArea ? `Konum kaydedildi: yaklaşık ${locationArea}` : 'Konum kaydedildi',
    note: SOURCES.get(locationSource) ?? 'Daha önce elle girilmiş konum.',
  };
}
