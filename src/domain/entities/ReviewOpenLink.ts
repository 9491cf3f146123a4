import { integer, isTrue, type JsonObject, text } from '~/core/utils/json';

/** Anybody who has it can write a review. */
export interface ReviewOpenLink {
  readonly url: string;
  /** A message that carries the link. */
  readonly waText: string;
  readonly dailyCap: number;
  readonly cooldownDays: number;
  readonly publishesImmediately: boolean;
}

export const ReviewOpenLink = {
  fromJson: (json: JsonObject): ReviewOpenLink => ({
    url: text(json.url),
    waText: text(json.wa_text),
    dailyCap: integer(json.daily_cap) ?? 10,
    cooldownDays: integer(json.cooldown_days) ?? 30,
    publishesImmediately: isTrue(json.publishes_immediately),
  }),
};
