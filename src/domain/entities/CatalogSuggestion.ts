/*
 * Reads a suggestion from an unknown value, and gives undefined unless both fields are readable;
 * comparing with undefined lets an id of 0 through.
 */
import { onlyInteger, onlyObject, onlyText } from '~/core/utils/json';

/** A product, part or tyre that the server knows. */
export interface CatalogSuggestion {
  readonly id: number;
  readonly label: string;
}

export const CatalogSuggestion = {
  tryParse(value: unknown): CatalogSuggestion | undefined {
    const json = onlyObject(value);
    const id = onlyInteger(json?.id);
    const label = onlyText(json?.label);
    return id === undefined || label === undefined ? undefined : { id, label };
  },
};
