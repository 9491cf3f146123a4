import { type JsonObject, onlyObject, text } from '~/core/utils/json';

/** What a workshop tells of itself on its public page. */
export interface MarketplaceProfile {
  /** By day or days, in words: "Hafta içi": "09:00 - 18:00". */
  readonly workingHours: Readonly<Record<string, string>>;
}

export const MarketplaceProfile = {
  fromJson: (json: JsonObject): MarketplaceProfile => ({
    workingHours: Object.fromEntries(
      Object.entries(onlyObject(json.working_hours) ?? {}).map(([days, hours]) => [days, text(hours)]),
    ),
  }),
};
