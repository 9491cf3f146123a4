/*
 * Maps a vehicle between the server's snake_case JSON and the app's own shape, and holds the names
 * and the title shown for it. Reading and sending are not mirror images: `fromJson` takes two
 * forms of the plate while `toJson` picks one, and the recognition id only goes out. Changes go
 * through `copyWith`, which returns a new object and leaves the old one as it was.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { given } from '~/core/utils/given';
import { joined } from '~/core/utils/joined';
import {
  integer,
  type JsonObject,
  numericFlag,
  onlyFilledText,
  onlyText,
  parseInteger,
  sentText,
  text,
} from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { openVocabulary } from '~/domain/enums/openVocabulary';

export interface Vehicle {
  readonly id: string;
  readonly businessId: string;
  /** "34 ABC 123" */
  readonly plateDisplay: string;
  /** "34ABC123", for look-ups. */
  readonly plateNormalized: string;
  /** Of a foreign plate only. */
  readonly plateCountry?: string;
  readonly brand: string;
  readonly model: string;
  /**
   * Undefined means not known; `toJson` then sends null, so the key is in the request all the
   * same.
   */
  readonly year?: number;
  readonly fuelType?: string;
  readonly transmission?: string;
  readonly chassisNo?: string;
  readonly engineNo?: string;
  readonly color?: string;
  /** In km. */
  readonly mileage?: number;
  readonly notes?: string;
  /**
   * Kept as text but sent as a number; `toJson` sends null for an id that is no number.
   */
  readonly customerId: string;
  /** "car" or "motorcycle". */
  readonly vehicleKind: string;
  /**
   * Has three states: yes, no and, when undefined, not known.
   */
  readonly startStop?: boolean;
  /** The photo recognition that filled in the form; sent once with the vehicle, never read. */
  readonly recognitionId?: string;
}

const kindLabel = openVocabulary({ car: 'Araba', motorcycle: 'Motosiklet' });

/**
 * A name stands alone or is paired with a function that words the value; undefined marks a field
 * without a name. `satisfies` checks the keys against `Vehicle` but keeps the exact set of them,
 * which `toJson` uses for its parameter type. A key removed here can therefore no longer be read
 * there.
 */
const fieldNames = {
  plateDisplay: 'Plaka',
  plateNormalized: undefined,
  plateCountry: undefined,
  brand: 'Marka',
  model: 'Model',
  year: ['Model yılı', String],
  fuelType: 'Yakıt',
  transmission: 'Vites',
  chassisNo: 'Şasi no',
  engineNo: 'Motor no',
  color: 'Renk',
  mileage: ['Kilometre', FormatUtils.km],
  notes: 'Notlar',
  // Nobody reads an id.
  customerId: ['Müşteri', () => ''],
  vehicleKind: ['Araç türü', kindLabel],
  startStop: 'Start-stop',
  recognitionId: undefined,
} satisfies Partial<FieldNames<Vehicle>>;

export const Vehicle = {
  fieldNames,

  // Plates, brand and model fall back to an empty string, while optional fields stay undefined.
  // The kind uses `||`, so an empty text counts as "car" too. `recognitionId` is not set, so a
  // vehicle that was read from the server does not send one again.
  fromJson: (json: JsonObject): Vehicle => ({
    id: text(json.id),
    businessId: text(json.business_id),
    plateDisplay: sentText(json.plate_display) ?? '',
    plateNormalized: sentText(json.plate_normalized) ?? '',
    plateCountry: onlyFilledText(json.plate_country),
    brand: sentText(json.brand) ?? '',
    model: sentText(json.model) ?? '',
    year: integer(json.year),
    fuelType: sentText(json.fuel_type),
    transmission: sentText(json.transmission),
    chassisNo: sentText(json.chassis_no),
    engineNo: sentText(json.engine_no),
    color: sentText(json.color),
    mileage: integer(json.mileage),
    notes: sentText(json.notes),
    customerId: text(json.customer_id),
    vehicleKind: onlyText(json.vehicle_kind) || 'car',
    startStop: numericFlag(json.start_stop),
  }),

  // Needs only the fields listed in `fieldNames`, so a vehicle without an id will do. Unknown
  // optional values go out as null; the recognition id is the exception, as its key appears only
  // when there is one. It is sent as a number if it reads as one: "81" gives 81, but "r-81" stays
  // text.
  toJson: (vehicle: Pick<Vehicle, keyof typeof fieldNames>): JsonObject => ({
    plate: vehicle.plateDisplay || vehicle.plateNormalized,
    plate_country: vehicle.plateCountry ?? null,
    brand: vehicle.brand,
    model: vehicle.model,
    year: vehicle.year ?? null,
    fuel_type: vehicle.fuelType ?? null,
    transmission: vehicle.transmission ?? null,
    chassis_no: vehicle.chassisNo ?? null,
    engine_no: vehicle.engineNo ?? null,
    color: vehicle.color ?? null,
    mileage: vehicle.mileage ?? null,
    notes: vehicle.notes ?? null,
    customer_id: parseInteger(vehicle.customerId) ?? null,
    vehicle_kind: vehicle.vehicleKind,
    start_stop: vehicle.startStop ?? null,
    ...(vehicle.recognitionId && { recognition_id: parseInteger(vehicle.recognitionId) ?? vehicle.recognitionId }),
  }),

  /** No value keeps a field; only the plate's country, start-stop and the recognition can be cleared with one. */
  copyWith: (vehicle: Vehicle, changes: Partial<Omit<Vehicle, 'id' | 'businessId'>>): Vehicle => ({
    ...vehicle,
    ...given(changes, ['plateCountry', 'startStop', 'recognitionId']),
  }),

  /** "Fiat Egea (2019)" */
  title: ({ brand, model, year }: Vehicle): string => joined([brand, model, year && `(${year})`], ' '),

  // An exact match: any other kind, even one not known here, counts as no motorcycle.
  isMotorcycle: (vehicle: Vehicle): boolean => vehicle.vehicleKind === 'motorcycle',
};
