import { isTrue, type JsonObject, onlyText } from '~/core/utils/json';

export interface MeasurementValue {
  readonly code: string;
  /** A number, a text or nothing; goes back as it came. */
  readonly value: unknown;
  /** Shown to the customer. */
  readonly share: boolean;
}

export const MeasurementValue = {
  fromJson: (json: JsonObject): MeasurementValue => ({
    code: onlyText(json.code) ?? '',
    value: json.value ?? undefined,
    share: isTrue(json.share),
  }),

  toJson: ({ code, value, share }: MeasurementValue): JsonObject => ({ code, value: value ?? null, share }),
};
