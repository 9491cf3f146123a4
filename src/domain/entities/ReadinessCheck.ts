import { type JsonObject, sentFlag, text } from '~/core/utils/json';

/** One thing that should be done before a vehicle is handed over. */
export interface ReadinessCheck {
  readonly label: string;
  readonly ok: boolean;
  readonly blocking: boolean;
}

export const ReadinessCheck = {
  fromJson: (json: JsonObject): ReadinessCheck => ({
    label: text(json.label),
    ok: sentFlag(json.ok) ?? false,
    blocking: sentFlag(json.blocking) ?? false,
  }),
};
