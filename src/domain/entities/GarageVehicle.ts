/*
 * Turns the server's JSON for a garage vehicle into typed values, builds the texts shown for it
 * and writes edits back. GarageVehicle.fromJson passes each entry of dates to GarageDate.fromJson,
 * so a vehicle arrives with its deadlines already checked. An entry that lacks what identifies it
 * becomes undefined, while lesser gaps are filled with defaults. On the way back,
 * GarageVehicle.toJson renames plateDisplay to plate and leaves the rest to
 * GarageVehicleInput.toJson, so both kinds of input share one wire format.
 */
import { joined } from '~/core/utils/joined';
import { listOf, onlyInteger, onlyObject, onlyText, trimmed } from '~/core/utils/json';
import { trDate } from '~/core/utils/trDate';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/** Papers of a vehicle that run out, and the day on which it was registered. */
export const GARAGE_DATES = {
  inspection: 'TÜVTÜRK muayenesi',
  traffic_insurance: 'Zorunlu trafik sigortası',
  casco: 'Kasko',
  registration: 'Tescil (ruhsat) tarihi',
} as const;
export type GarageDateKind = keyof typeof GARAGE_DATES;

/** The server counts the days and judges them. */
export interface GarageDate {
  readonly kind: string;
  readonly label: string;
  /** "2025-03-07" */
  readonly dueOn: string;
  readonly daysLeft: number;
  /** "ok", "soon", "today" or "past". */
  readonly state: string;
  /** Some are only there to be known. */
  readonly remind: boolean;
}

const labelOf = openVocabulary(GARAGE_DATES);

export const GarageDate = {
  // A text such as "2025-03-07T00:00:00Z" is cut to its first ten characters, "2025-03-07"; a
  // shorter one can't hold a full day and drops the entry. The server's label wins over the one
  // for the kind, and a reminder is off only where the server sends false.
  fromJson(value: unknown): GarageDate | undefined {
    const json = onlyObject(value);
    const [kind, dueOn] = [onlyText(json?.kind), onlyText(json?.due_on)];
    if (kind === undefined || !dueOn || dueOn.length < 10) return undefined;
    return {
      kind,
      label: onlyText(json?.label) ?? labelOf(kind),
      dueOn: dueOn.slice(0, 10),
      daysLeft: onlyInteger(json?.days_left) ?? 0,
      state: onlyText(json?.state) ?? 'ok',
      remind: json?.remind !== false,
    };
  },

  // The state "today" is checked before the number, so it wins over any daysLeft. Otherwise -3
  // gives "3 gün geçti" and 12 gives "12 gün kaldı".
  countdown({ remind, state, daysLeft }: GarageDate): string | undefined {
    if (!remind) return undefined;
    if (state === 'today' || daysLeft === 0) return 'Bugün';
    return daysLeft < 0 ? `${-daysLeft} gün geçti` : `${daysLeft} gün kaldı`;
  },

  dueLabel: ({ dueOn }: GarageDate): string => trDate(dueOn) ?? dueOn,
};

/** A vehicle in its owner's own garage. */
export interface GarageVehicle {
  readonly id: number;
  readonly plateDisplay: string;
  readonly nickname?: string;
  readonly brand?: string;
  readonly model?: string;
  readonly year?: number;
  readonly vehicleKind: 'car' | 'motorcycle';
  /**
   * Kept unsorted: nextDue filters into a new array before it sorts, so this one keeps its order.
   * Of 12, -3 and 5 days left, it picks -3.
   */
  readonly dates: readonly GarageDate[];
}

/**
 * These keys also set what toJson accepts, so id and dates stay out of what is sent.
 */
const fieldNames = {
  plateDisplay: 'Plaka',
  nickname: 'Takma ad',
  brand: 'Marka',
  model: 'Model',
  year: ['Model yılı', String],
  vehicleKind: ['Araç türü', (kind) => (kind === 'motorcycle' ? 'Motosiklet' : 'Araba')],
} satisfies Partial<FieldNames<GarageVehicle>>;

export const GarageVehicle = {
  fieldNames,

  fromJson(value: unknown): GarageVehicle | undefined {
    const json = onlyObject(value);
    const [id, plateDisplay] = [onlyInteger(json?.id), trimmed(json?.plate_display)];
    // Compared with undefined, so an id of 0 would pass, whereas an empty plate does not.
    if (id === undefined || !plateDisplay) return undefined;
    return {
      id,
      plateDisplay,
      nickname: trimmed(json?.nickname),
      brand: trimmed(json?.brand),
      model: trimmed(json?.model),
      year: onlyInteger(json?.year),
      vehicleKind: json?.vehicle_kind === 'motorcycle' ? 'motorcycle' : 'car',
      dates: listOf(json?.dates, GarageDate.fromJson),
    };
  },

  toJson: ({ plateDisplay, ...vehicle }: Pick<GarageVehicle, keyof typeof fieldNames>) =>
    GarageVehicleInput.toJson({ ...vehicle, plate: plateDisplay }),

  title: ({ nickname, plateDisplay }: GarageVehicle): string => nickname ?? plateDisplay,

  /** "34 ABC 123 · Fiat Egea · 2019", without the plate where it is the title. */
  subtitle({ nickname, plateDisplay, brand, model, year }: GarageVehicle): string | undefined {
    // With a nickname the && yields the plate, without one undefined; a line with no parts at all
    // becomes undefined instead of an empty text.
    return joined([nickname && plateDisplay, joined([brand, model], ' '), year]) || undefined;
  },

  /** What has passed comes before what is to come. */
  nextDue: ({ dates }: GarageVehicle): GarageDate | undefined =>
    dates.filter(({ remind }) => remind).sort((a, b) => a.daysLeft - b.daysLeft)[0],
};

export interface GarageVehicleInput {
  readonly plate: string;
  readonly nickname?: string;
  readonly brand?: string;
  readonly model?: string;
  readonly year?: number;
  readonly vehicleKind: GarageVehicle['vehicleKind'];
}

/**
 * JSON.stringify drops keys that are undefined, so a missing nickname has to go out as null to
 * reach the server.
 */
export const GarageVehicleInput = {
  /** All of it: what has been emptied is emptied on the server too. */
  toJson: ({ plate, nickname, brand, model, year, vehicleKind }: GarageVehicleInput) => ({
    plate: plate.trim(),
    nickname: nickname ?? null,
    brand: brand ?? null,
    model: model ?? null,
    year: year ?? null,
    vehicle_kind: vehicleKind,
  }),
};
