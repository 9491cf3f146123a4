/*
 * Reads the choices of a job form field from JSON, turning both parts of each record into text.
 */
import { records, text } from '~/core/utils/json';

export interface JobFormOption {
  /** What is kept and sent. */
  readonly value: string;
  readonly label: string;
}

export const JobFormOption = {
  listFrom: (value: unknown): JobFormOption[] =>
    records(value, (map) => ({ value: text(map.value), label: text(map.label) })),
};
