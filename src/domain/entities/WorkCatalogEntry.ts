/*
 * Reads an entry of the work catalogue and tells whether it suits a kind of vehicle.
 */
import { type JsonObject, listOf, onlyNumber, onlyText, text } from '~/core/utils/json';

export interface WorkCatalogEntry {
  readonly id: string;
  readonly name: string;
  readonly defaultPrice?: number;
  /** Empty: for every kind. */
  readonly vehicleKinds: readonly string[];
}

export const WorkCatalogEntry = {
  fromJson: (json: JsonObject): WorkCatalogEntry => ({
    id: text(json.id),
    name: onlyText(json.name) ?? '',
    defaultPrice: onlyNumber(json.default_price),
    vehicleKinds: listOf(json.vehicle_kinds, onlyText),
  }),

  // An unknown kind fits every entry. Any kind but 'motorcycle' is looked up as 'car', so 'van'
  // fits an entry that lists 'car'.
  fitsVehicleKind({ vehicleKinds }: WorkCatalogEntry, kind?: string): boolean {
    if (vehicleKinds.length === 0 || kind === undefined) return true;
    return vehicleKinds.includes(kind === 'motorcycle' ? 'motorcycle' : 'car');
  },
};
