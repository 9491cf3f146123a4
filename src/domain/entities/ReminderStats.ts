import { integer, type JsonObject, text } from '~/core/utils/json';

export interface ReminderStats {
  readonly activeRules: number;
  readonly headline: string;
}

export const ReminderStats = {
  fromJson: (json: JsonObject): ReminderStats => ({
    activeRules: integer(json.active_rules) ?? 0,
    headline: text(json.headline),
  }),
};
