import { integer, type JsonObject, text } from '~/core/utils/json';

/** Work that the workshop did often. */
export interface TopJob {
  readonly title: string;
  readonly count: number;
}

export const TopJob = {
  fromJson: (json: JsonObject): TopJob => ({ title: text(json.title), count: integer(json.count) ?? 0 }),
};
