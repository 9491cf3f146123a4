/*
 * What a photo is filed under: a side or part of the vehicle, its papers, a stage of the repair,
 * or the workshop's own `shop` and `team`.
 */
import { enumTable } from '~/core/utils/enums';

export const PhotoCategory = enumTable({
  front: 'Ön',
  rear: 'Arka',
  rightSide: 'Sağ Taraf',
  leftSide: 'Sol Taraf',
  interior: 'İç Mekan',
  engine: 'Motor',
  mileage: 'Kilometre',
  document: 'Ruhsat/Belge',
  damage: 'Hasar',
  part: 'Parça',
  beforeRepair: 'İşlem Öncesi',
  duringRepair: 'İşlem Sırası',
  afterRepair: 'İşlem Sonrası',
  delivery: 'Teslim',
  shop: 'Dükkân',
  team: 'Ekip',
  other: 'Diğer',
});
export type PhotoCategory = keyof typeof PhotoCategory;
