/*
 * Supplies one public profile together with its picture list, the industrial sites and the price
 * keys. The price keys tie to the profile through benchmark_key, while the sites stand apart as
 * long as siteMembership is null. A call builds all its objects and arrays anew, so a change made
 * to one result doesn't reach the next.
 */
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

/**
 * A picture comes as a file or as a link. Both are optional here, so the type doesn't enforce that
 * one of them is present, and code that reads a row has to check.
 */
export type ShowcasePhotoRow = Row & {
  /** None for a picture that the workshop has linked to. */
  readonly file?: File;
  /** What the demo pictures show. */
  readonly motif?: string;
  readonly link?: string;
};

type SiteRow = Row & { readonly name: string; readonly city: string; readonly district: string };

/** The demo workshop's public page, and the lists that its form chooses from. */
export function showcase() {
  // The casts widen what the literals would otherwise fix: address_hint would be typed as null
  // alone, so giving it a text later would not compile. In service_prices, a null to_try means
  // that there is no upper price, as for the brake pads from 1,400. A benchmark_key is either a
  // key from priceKeys or null, as for "Rot ayarı", which has no entry there.
  return {
    showcase: {
      slug: 'aydin-oto-servis',
      about: '1998’den beri Ümraniye’de. Motor, fren ve alt takımda aynı gün teslim.',
      services: ['Periyodik bakım', 'Fren ve balata', 'Motor mekaniği', 'Alt takım'],
      working_hours: {
        pazartesi: '09:00-18:30',
        sali: '09:00-18:30',
        carsamba: '09:00-18:30',
        persembe: '09:00-18:30',
        cuma: '09:00-18:30',
        cumartesi: '09:00-14:00',
        pazar: 'kapalı',
      } as Record<string, string>,
      whatsapp_phone: '05325550101',
      is_published: true,
      emergency_service: false,
      emergency_service_available: true,
      emergency_hours: {} as Record<string, string>,
      emergency_suspended: false,
      organic_score: 72,
      brands_served: ['Renault', 'Fiat', 'Volkswagen'],
      vehicle_types: ['binek'],
      payment_methods: ['nakit', 'kart'],
      service_prices: [
        { service: 'Yağ ve filtre', from_try: 1_850, to_try: 2_600, vat_included: true, benchmark_key: 'yag_filtre' },
        { service: 'Ön fren balatası', from_try: 1_400, to_try: null, vat_included: true, benchmark_key: 'on_balata' },
        { service: 'Rot ayarı', from_try: 750, to_try: 900, vat_included: true, benchmark_key: null },
      ] as Record<string, unknown>[],
      prices_confirmed_at: inDays(-200) as string | null,
      warranty_text: 'İşçilikte 1 yıl garanti.',
      free_inspection: true,
      lat: 41.0137 as number | null,
      lng: 29.1585 as number | null,
      location_source: 'address',
      location_area: 'Ümraniye',
      show_delivery_count: true,
      founded_year: 1998 as number | null,
      address_block: '4. Blok' as string | null,
      address_unit: 'No 12' as string | null,
      address_hint: null as string | null,
      phone_public: true,
      moderation: { locked: false } as Record<string, unknown>,
    },
    showcasePhotos: [] as ShowcasePhotoRow[],
    industrialSites: [
      { id: 1, name: 'Kadıköy Oto Sanayi Sitesi', city: 'İstanbul', district: 'Kadıköy' },
      { id: 2, name: 'Dudullu Sanayi Sitesi', city: 'İstanbul', district: 'Ümraniye' },
      { id: 3, name: 'Bostancı Oto Sanayi', city: 'İstanbul', district: 'Kadıköy' },
      { id: 4, name: 'Ankara Yeni Sanayi Sitesi', city: 'Ankara', district: 'Yenimahalle' },
      { id: 5, name: 'Bursa Küçük Sanayi Sitesi', city: 'Bursa', district: 'Osmangazi' },
    ] as SiteRow[],
    /** Which of them the demo workshop says it lies in. */
    siteMembership: null as Record<string, unknown> | null,
    priceKeys: [
      { key: 'yag_filtre', label: 'Yağ ve filtre' },
      { key: 'on_balata', label: 'Ön fren balatası' },
      { key: 'triger', label: 'Triger seti' },
      { key: 'klima_gazi', label: 'Klima gazı dolumu' },
    ],
  };
}
