/*
 * Parses the catalogue of brands, models, years and colours and answers look-ups by vehicle kind.
 * Unusable entries are left out one by one. Names are kept as sent and folded only for the
 * comparison in `modelsFor`.
 */
import { fold } from '~/core/utils/fold';
import { isObject, listOf, onlyFilledText, onlyObject, onlyWholeNumber } from '~/core/utils/json';

export interface CatalogBrand {
  readonly name: string;
  readonly models: readonly string[];
}

/** What the vehicle forms offer while somebody types. */
export interface VehicleCatalog {
  readonly brands: { readonly car: readonly CatalogBrand[]; readonly motorcycle: readonly CatalogBrand[] };
  readonly years: readonly number[];
  readonly colors: readonly string[];
}

function brand(value: unknown): CatalogBrand | undefined {
  const { name, models } = onlyObject(value) ?? {};
  // A blank name gives undefined, which makes `listOf` drop the brand together with its models.
  const given = onlyFilledText(name);
  return given === undefined ? undefined : { name: given, models: listOf(models, onlyFilledText) };
}

export const VehicleCatalog = {
  /** From a reply, with or without its `data` envelope; none when it holds no catalogue. */
  fromJson(json: unknown): VehicleCatalog | undefined {
    // The presence of the key decides, not its value: `{ data: [] }` is unwrapped and then
    // rejected, since a list is no catalogue.
    const catalog = isObject(json) && 'data' in json ? json.data : json;
    if (!isObject(catalog)) return undefined;
    const types = onlyObject(catalog.types) ?? {};
    const brandsOf = (kind: unknown) => listOf(onlyObject(kind)?.brands, brand);
    return {
      brands: { car: brandsOf(types.car), motorcycle: brandsOf(types.motorcycle) },
      years: listOf(catalog.years, onlyWholeNumber),
      colors: listOf(catalog.colors, onlyFilledText),
    };
  },

  // Anything but "motorcycle", undefined included, leads to the car list, so the look-ups below
  // always have a list to read.
  effectiveKind: (kind?: string): 'car' | 'motorcycle' => (kind === 'motorcycle' ? 'motorcycle' : 'car'),

  brandsFor: ({ brands }: VehicleCatalog, kind?: string): string[] =>
    brands[VehicleCatalog.effectiveKind(kind)].map(({ name }) => name),

  /** The models of the brand as it is typed so far. */
  modelsFor({ brands }: VehicleCatalog, kind: string | undefined, brand: string): readonly string[] {
    const typed = fold(brand);
    // An empty `typed` ends the search at once, so a blank brand cannot match a name that folds to
    // nothing. The whole name has to match: "fia" has no models yet.
    const known = typed && brands[VehicleCatalog.effectiveKind(kind)].find(({ name }) => fold(name) === typed);
    return known ? known.models : [];
  },

  yearOptions: ({ years }: VehicleCatalog): string[] => years.map(String),
};
