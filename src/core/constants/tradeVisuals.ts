import type { BusinessCategoryKey } from './businessCategories';
import boya from './tradePictures/boya.svg';
import egzoz from './tradePictures/egzoz.svg';
import elektrik from './tradePictures/elektrik.svg';
import kaporta from './tradePictures/kaporta.svg';
import mekanik from './tradePictures/mekanik.svg';
import motosiklet from './tradePictures/motosiklet.svg';
import otoCam from './tradePictures/oto-cam.svg';

/** How a trade is shown where there is more room than for an icon. */
export interface TradeVisual {
  readonly key: BusinessCategoryKey;
  readonly label: string;
  /** The address of a picture. */
  readonly asset: string;
}

const visuals: readonly TradeVisual[] = [
  { key: 'kaportaci', label: 'Kaporta', asset: kaporta },
  { key: 'boyaci', label: 'Boya', asset: boya },
  { key: 'mekanik', label: 'Mekanik', asset: mekanik },
  { key: 'oto_elektrik', label: 'Oto Elektrik', asset: elektrik },
  { key: 'motosiklet', label: 'Motosiklet', asset: motosiklet },
  { key: 'oto_cam', label: 'Oto Cam', asset: otoCam },
  { key: 'egzoz', label: 'Egzoz', asset: egzoz },
];

/** By the key of the trade; not every trade has one. */
export const tradeVisuals: ReadonlyMap<string, TradeVisual> = new Map(visuals.map((visual) => [visual.key, visual]));
