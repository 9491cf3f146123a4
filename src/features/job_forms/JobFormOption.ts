/*
 * Reads the choices of a field from JSON, keeping the value apart from the label people see.
 */
import { listOf, onlyObject, text } from '~/core/utils/json';

export interface JobFormOption {
  /** What is kept and sent. */
  readonly value: string;
  readonly label: string;
}

export const JobFormOption = {
  listFrom: (value: unknown): JobFormOption[] =>
    listOf(value, onlyObject).map((map) => ({ value: text(map.value), label: text(map.label) })),
};
