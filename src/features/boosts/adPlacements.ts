import { joined } from '~/core/utils/joined';
import type { BusinessCategoryKey } from '~/domain/enums/businessCategories';
import { isTradeKey, type TradeVisual, tradeVisualOf } from '~/shared/tradeVisuals';
import acil from './pictures/acil.svg';
import ilce from './pictures/ilce.svg';
import kampanya from './pictures/kampanya.svg';
import kategori from './pictures/kategori.svg';
import vitrin from './pictures/vitrin.svg';
import { webPicture } from './webPicture';

interface Placement {
  readonly boostType: string;
  /** Stands in for a workshop whose trade the app doesn't know. */
  readonly trade: BusinessCategoryKey;
  /** Stands in for the picture of such a trade; that of `trade` when absent. */
  readonly picture?: string;
  /** What a screen reader says in place of the drawing. */
  readonly label: string;
}

const LIST_LABEL = 'Örnek görünüm: arama sonuç listesi, sizin kartınız en üstte Sponsorlu · Reklam çipiyle';

const PLACEMENTS = {
  homeFeatured: {
    boostType: 'homepage_featured',
    trade: 'genel_servis',
    picture: vitrin,
    label: 'Örnek görünüm: ana sayfanın küçük önizlemesi, Ana Sayfa Vitrini şeridi işaretli',
  },
  homeCampaign: {
    boostType: 'campaign_announcement',
    trade: 'klima',
    picture: kampanya,
    label: 'Örnek görünüm: ana sayfanın küçük önizlemesi, Kampanyalar şeridi işaretli',
  },
  listDistrict: { boostType: 'district_boost', trade: 'oto_elektrik', picture: ilce, label: LIST_LABEL },
  listCategory: { boostType: 'category_sponsored', trade: 'kaportaci', picture: kategori, label: LIST_LABEL },
  badge: {
    boostType: 'emergency_badge',
    trade: 'lastik',
    picture: acil,
    label: 'Örnek görünüm: işletme kartı, ACİL SERVİS · Sponsorlu · Reklam rozetiyle',
  },
  appointment: {
    boostType: 'appointment_leads',
    trade: 'kaportaci',
    label: 'Örnek görünüm: işletme sayfasındaki randevu formu ve panele düşen talep kartı',
  },
} satisfies Record<string, Placement>;

/** Where customers see an ad. */
export type AdVisualKind = keyof typeof PLACEMENTS;

const placements: Readonly<Record<AdVisualKind, Placement>> = PLACEMENTS;

/** None for a kind of ad that has no drawing. */
export const adVisualKindOf = (boostType: string): AdVisualKind | undefined =>
  (Object.keys(placements) as AdVisualKind[]).find((kind) => placements[kind].boostType === boostType);

export const adVisualLabel = (kind: AdVisualKind): string => placements[kind].label;

/** Whether the ad runs for a fixed time. */
export const isTimedAd = (kind: AdVisualKind): boolean => kind !== 'appointment';

/** The trade on the workshop's own card. */
export const adMockTrade = (kind: AdVisualKind, tradeKey: string | undefined): TradeVisual =>
  tradeVisualOf(isTradeKey(tradeKey) ? tradeKey : placements[kind].trade);

export interface AdMockImage {
  readonly asset: string;
  /** The workshop's own. */
  readonly photo?: string;
}

/** The picture on the workshop's own card. */
export function adMockImage(kind: AdVisualKind, photo: string | undefined, tradeKey: string | undefined): AdMockImage {
  const { trade, picture = tradeVisualOf(trade).asset } = placements[kind];
  return { asset: isTradeKey(tradeKey) ? tradeVisualOf(tradeKey).asset : picture, photo: webPicture(photo?.trim()) };
}

/** Where a workshop is, each part trimmed and empty when it isn't known. */
export interface Place {
  readonly city: string;
  readonly district: string;
}

/** Says where exactly the ad is seen. */
export function adListScopeText(kind: AdVisualKind, { city, district }: Place): string {
  switch (kind) {
    case 'homeFeatured':
      return "Ana sayfada her açılışta reklamı alan dükkânlardan rastgele 30'u gösterilir; ilinizin sayfalarında da görünürsünüz.";
    case 'homeCampaign':
      return 'Ana sayfadaki şerit en yeni kampanyaları gösterir; kampanyanız işletme sayfanızda, il ve kategori sayfalarında ve Kampanyalar sayfasında da görünür.';
    case 'listDistrict':
      return district && city
        ? `${district} aramalarında ve ${city} geneli aramalarında, her meslekte.`
        : 'Kendi ilçenizin ve ilinizin geneli aramalarında, her meslekte.';
    case 'listCategory':
      return `${city ? `${city} içinde` : 'İlinizde'} mesleğinizin aramalarında; ilçe fark etmez.`;
    case 'badge':
      return 'Kartınızda ve işletme sayfanızda.';
    case 'appointment':
      return 'İşletme sayfanızda randevu ve fiyat sorma formu; talepler panelinize düşer.';
  }
}

/** What the customer has searched for in the drawn list. */
export function adSearchText(kind: AdVisualKind, { city, district }: Place, trade: TradeVisual): string {
  if (kind === 'listCategory') return joined([city || district, trade.label]);
  return joined([district, city], ' / ') || 'İlçe sayfası';
}

const others = (keys: readonly BusinessCategoryKey[], own: TradeVisual): TradeVisual[] =>
  keys.filter((key) => key !== own.key).map(tradeVisualOf);

/** The other workshops on the drawn home page. */
export const adHomeSamples = (own: TradeVisual): TradeVisual[] =>
  others(['kaportaci', 'lastik', 'mekanik', 'boyaci', 'klima', 'oto_cam'], own).slice(0, 5);

/** One workshop in the drawn list. */
export interface AdMockRow {
  readonly trade: TradeVisual;
  readonly subtitle: string;
  readonly isMine: boolean;
}

export function adListRows(kind: AdVisualKind, { city, district }: Place, tradeKey: string | undefined): AdMockRow[] {
  const own = adMockTrade(kind, tradeKey);
  const near = district || city;
  const around = city || district;
  const mine = (subtitle: string): AdMockRow => ({ trade: own, subtitle, isMine: true });
  if (near && kind === 'listCategory') {
    return [
      mine(near === around ? near : `${near} · ${around}`),
      { trade: own, subtitle: near, isMine: false },
      { trade: own, subtitle: `${around} geneli`, isMine: false },
    ];
  }
  const subtitle = near || 'Ara · WhatsApp';
  const samples = others(['lastik', 'mekanik', 'klima', 'kaportaci'], own).slice(0, 2);
  return [mine(subtitle), ...samples.map((trade) => ({ trade, subtitle, isMine: false }))];
}
