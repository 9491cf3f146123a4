/*
 * Reads an answer and writes it back; one without a value is written with null, so the key stays
 * in the JSON.
 */
import { filledText, type JsonObject, text } from '~/core/utils/json';

/** An answered question of the intake checklist. */
export interface IntakeAnswer {
  readonly label: string;
  readonly value?: string;
}

export const IntakeAnswer = {
  fromJson: (json: JsonObject): IntakeAnswer => ({ label: text(json.label), value: filledText(json.value) }),

  toJson: ({ label, value }: IntakeAnswer): JsonObject => ({ label, value: value ?? null }),
};
