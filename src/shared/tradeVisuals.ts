/*
 * Keeps one fixed table of trades, each with a label and a picture, and indexes it by key when the
 * module loads. Both helpers read that index, so they agree on which keys are known: `isTradeKey`
 * tells whether a key has an entry, and `tradeVisualOf` turns a missing or unknown key into the
 * entry for general service. Callers can therefore draw the result without checking for undefined.
 */
import type { BusinessCategoryKey } from '~/domain/enums/businessCategories';
import boya from './tradePictures/boya.svg';
import egzoz from './tradePictures/egzoz.svg';
import elektrik from './tradePictures/elektrik.svg';
import genelServis from './tradePictures/genel-servis.svg';
import kaporta from './tradePictures/kaporta.svg';
import klima from './tradePictures/klima.svg';
import lastik from './tradePictures/lastik.svg';
import mekanik from './tradePictures/mekanik.svg';
import motosiklet from './tradePictures/motosiklet.svg';
import otoCam from './tradePictures/oto-cam.svg';
import telefon from './tradePictures/telefon.svg';

/** How a trade is shown where there is more room than for an icon. */
export interface TradeVisual {
  /**
   * May differ from the key that was asked for: an unknown one gets the visual whose key is
   * 'genel_servis'.
   */
  readonly key: BusinessCategoryKey;
  readonly label: string;
  /** The address of a picture. */
  readonly asset: string;
}

/**
 * Declared apart because it is both an entry of the list and the fallback. It has to stand above
 * the list, which reads it while the module loads.
 */
const GENERAL: TradeVisual = { key: 'genel_servis', label: 'Genel Servis', asset: genelServis };

/**
 * The order here is also the order in which the map is iterated. Keys must be unique, as a later
 * duplicate would replace the earlier visual. The type checks each key but not that the list is
 * complete: a category left out still compiles, is no trade key and shows as 'Genel Servis'. Many
 * entries share one picture, so `asset` can't serve to tell trades apart; 'turbo' and 'lpg' differ
 * by key and label only.
 */
const visuals: readonly TradeVisual[] = [
  { key: 'kaportaci', label: 'Kaporta', asset: kaporta },
  { key: 'boyaci', label: 'Boya', asset: boya },
  { key: 'mekanik', label: 'Mekanik', asset: mekanik },
  { key: 'oto_elektrik', label: 'Oto Elektrik', asset: elektrik },
  { key: 'motosiklet', label: 'Motosiklet', asset: motosiklet },
  { key: 'oto_cam', label: 'Oto Cam', asset: otoCam },
  { key: 'egzoz', label: 'Egzoz', asset: egzoz },
  { key: 'klima', label: 'Klima', asset: klima },
  { key: 'lastik', label: 'Lastik', asset: lastik },
  GENERAL,
  { key: 'oto_yikama', label: 'Oto Yıkama', asset: telefon },
  { key: 'oto_kuafor', label: 'Oto Kuaför', asset: telefon },
  { key: 'pasta_cila', label: 'Pasta Cila', asset: telefon },
  { key: 'ppf', label: 'PPF', asset: telefon },
  { key: 'seramik_kaplama', label: 'Seramik', asset: telefon },
  { key: 'cam_filmi', label: 'Cam Filmi', asset: telefon },
  { key: 'arac_kaplama', label: 'Kaplama', asset: telefon },
  { key: 'sanziman', label: 'Şanzıman', asset: telefon },
  { key: 'motor_rektifiye', label: 'Rektifiye', asset: telefon },
  { key: 'turbo', label: 'Turbo', asset: telefon },
  { key: 'enjektor', label: 'Enjektör', asset: telefon },
  { key: 'radyator', label: 'Radyatör', asset: telefon },
  { key: 'amortisor', label: 'Amortisör', asset: telefon },
  { key: 'direksiyon', label: 'Direksiyon', asset: telefon },
  { key: 'lpg', label: 'LPG', asset: telefon },
  { key: 'jant', label: 'Jant', asset: telefon },
  { key: 'oto_doseme', label: 'Döşeme', asset: telefon },
  { key: 'boyasiz_gocuk', label: 'Boyasız Göçük', asset: telefon },
  { key: 'agir_vasita', label: 'Ağır Vasıta', asset: telefon },
  { key: 'aku', label: 'Akü', asset: telefon },
  { key: 'ecu', label: 'Beyin / ECU', asset: telefon },
  { key: 'oto_anahtar', label: 'Oto Anahtar', asset: telefon },
  { key: 'multimedya', label: 'Multimedya', asset: telefon },
  { key: 'kamera_takip', label: 'Kamera', asset: telefon },
  { key: 'cekici', label: 'Çekici', asset: telefon },
  { key: 'yol_yardim', label: 'Yol Yardım', asset: telefon },
  { key: 'otopark', label: 'Otopark', asset: telefon },
  { key: 'ekspertiz', label: 'Ekspertiz', asset: telefon },
  { key: 'yedek_parca', label: 'Yedek Parça', asset: telefon },
  { key: 'cikma_parca', label: 'Çıkma Parça', asset: telefon },
];

/** By the key of the trade. */
export const tradeVisuals: ReadonlyMap<string, TradeVisual> = new Map(visuals.map((visual) => [visual.key, visual]));

/**
 * Narrows a plain string to the key type, which holds because the map is built from entries whose
 * keys have that type. 'genel_servis' passes too, being an entry like the others.
 */
export const isTradeKey = (key: string | undefined): key is BusinessCategoryKey =>
  key !== undefined && tradeVisuals.has(key);

/** A general workshop stands in for a trade that the app doesn't know. */
export const tradeVisualOf = (key: string | undefined): TradeVisual => tradeVisuals.get(key ?? '') ?? GENERAL;
