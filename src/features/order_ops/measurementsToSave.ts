import type { KnownVersions } from '~/core/data/KnownVersions';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { withChanges } from '~/domain/changes/withChanges';
import { withUnit } from '~/domain/entities/job_forms/unitLabel';
import type { MeasurementValue } from '~/domain/entities/MeasurementValue';
import type { MeasurementField } from './measurementFields';

/** By their codes. */
export type Measurements = Readonly<Record<string, MeasurementValue>>;

export const byCode = (values: readonly MeasurementValue[]): Measurements =>
  Object.fromEntries(values.map((value) => [value.code, value]));

export interface MeasurementEdit {
  /** What the line holds now. */
  readonly current: Measurements;
  /** From when somebody began to edit it. */
  readonly known: KnownVersions<Measurements>;
  readonly edited: Measurements;
}

function shown({ unit, options = [] }: MeasurementField, { value }: MeasurementValue): string {
  if (typeof value === 'boolean') return value ? 'Evet' : 'Hayır';
  return options.find((option) => option.value === value)?.label ?? withUnit(value, unit);
}

const namesOf = (fields: readonly MeasurementField[]): FieldNames<Measurements> =>
  Object.fromEntries(fields.map((field) => [field.code, [field.label, (measured) => shown(field, measured)]]));

/**
 * The whole set, which takes the place of the one before: what colleagues have measured meanwhile goes along. Without a
 * value, a measurement is left out.
 */
export function measurementsToSave(fields: readonly MeasurementField[], { current, known, edited }: MeasurementEdit) {
  const merged = withChanges(namesOf(fields), current, known, edited);
  const values = fields.flatMap(({ code }) => merged[code] ?? []);
  return values.filter(({ value }) => value !== undefined && value !== '');
}
