import { integer, type JsonObject, onlyFilledText, onlyFlag, onlyObject } from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';

/** What the workshop notes about a vehicle besides its record. */
export interface VehicleExtraDetails {
  readonly engineCc?: number;
  readonly keyCount?: number;
  /** Handed over with the motorcycle, or not. */
  readonly helmetReceived?: boolean;
  readonly bagReceived?: boolean;
  readonly accessoriesNote?: string;
  /** Of the tyres, such as "205/55 R16". */
  readonly size?: string;
  /** Week and year in which the tyres were made, such as "2423". */
  readonly dot?: string;
}

const received = (isThere: boolean) => (isThere ? 'Alındı' : 'Yok');

const fieldNames: FieldNames<VehicleExtraDetails> = {
  engineCc: ['Motor hacmi', (cc) => `${cc} cc`],
  keyCount: ['Teslim alınan anahtar sayısı', String],
  helmetReceived: ['Kask', received],
  bagReceived: ['Çanta', received],
  accessoriesNote: 'Aksesuar notu',
  size: 'Lastik ölçüsü',
  dot: 'Lastik DOT',
};

export const VehicleExtraDetails = {
  fieldNames,

  fromJson(vehicle: JsonObject): VehicleExtraDetails {
    const motorcycle = onlyObject(vehicle.motorcycle_details) ?? {};
    const tires = onlyObject(vehicle.tire_details) ?? {};
    return {
      engineCc: integer(motorcycle.engine_cc),
      keyCount: integer(motorcycle.key_count),
      helmetReceived: onlyFlag(motorcycle.helmet_received),
      bagReceived: onlyFlag(motorcycle.bag_received),
      accessoriesNote: onlyFilledText(motorcycle.accessories_note),
      size: onlyFilledText(tires.size),
      dot: onlyFilledText(tires.dot),
    };
  },

  /** Everything is sent: what is absent is cleared at the server. */
  toBody: (details: VehicleExtraDetails, motorcycle: boolean): JsonObject => ({
    ...(motorcycle && {
      motorcycle_details: {
        engine_cc: details.engineCc ?? null,
        key_count: details.keyCount ?? null,
        helmet_received: details.helmetReceived ?? null,
        bag_received: details.bagReceived ?? null,
        accessories_note: details.accessoriesNote ?? null,
      },
    }),
    tire_details: { size: details.size ?? null, dot: details.dot ?? null },
  }),
};
