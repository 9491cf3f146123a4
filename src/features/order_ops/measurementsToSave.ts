import type { KnownVersions } from '~/core/data/KnownVersions';
import { withChanges } from '~/domain/changes/withChanges';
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

/**
 * The whole set, which takes the place of the one before: what colleagues have measured meanwhile goes along. Without a
 * value, a measurement is left out.
 */
export function measurementsToSave(fields: readonly MeasurementField[], { current, known, edited }: MeasurementEdit) {
  const merged = withChanges(current, known, edited);
  const values = fields.flatMap(({ code }) => merged[code] ?? []);
  return values.filter(({ value }) => value !== undefined && value !== '');
}
