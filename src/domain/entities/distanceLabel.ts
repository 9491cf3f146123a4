import { FormatUtils } from '~/core/utils/FormatUtils';

const PROXIMITY = new Map([
  ['same_district', 'Aynı ilçe'],
  ['same_city', 'Aynı il'],
]);

/** How far a supplier is: "2,5 km", or in words where a place is not known. */
export const distanceLabel = (km: number | undefined, proximity: string): string =>
  km === undefined ? (PROXIMITY.get(proximity) ?? 'Yakın') : FormatUtils.km(km);
