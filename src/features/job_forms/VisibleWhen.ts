import { type JsonObject, onlyObject, onlyText } from '~/core/utils/json';

/** Shows a section or a field only while another field has a certain answer. */
export interface VisibleWhen {
  readonly field: string;
  readonly equals: unknown;
}

export const VisibleWhen = {
  from(value: unknown): VisibleWhen | undefined {
    const map: JsonObject = onlyObject(value) ?? {};
    const field = onlyText(map.field);
    return field === undefined ? undefined : { field, equals: map.equals };
  },
};
