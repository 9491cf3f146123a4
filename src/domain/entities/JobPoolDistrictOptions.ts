import { type JsonObject, listOf, onlyText } from '~/core/utils/json';

/** From which districts of its city a workshop gets leads. */
export interface JobPoolDistrictOptions {
  readonly city?: string;
  /** What there is to choose from; empty when any name will do. */
  readonly catalog: readonly string[];
  /** What was chosen: none for the whole city. */
  readonly serviceDistricts: readonly string[];
}

export const JobPoolDistrictOptions = {
  parse: (json: JsonObject): JobPoolDistrictOptions => ({
    city: onlyText(json.city),
    catalog: listOf(json.catalog, onlyText),
    serviceDistricts: listOf(json.service_districts, onlyText),
  }),
};
