import { filledText, integer, type JsonObject, text } from '~/core/utils/json';

/** What a service costs at the workshop, in whole lira with VAT. */
export interface ServicePrice {
  readonly service: string;
  readonly fromTry: number;
  /** None when it has one price. */
  readonly toTry?: number;
  /** By which the region's prices are compared. */
  readonly benchmarkKey?: string;
}

/** The upper end of a price range; none where it is one price. */
export const rangeEnd = (lowest: number, highest: number | undefined) =>
  highest !== undefined && highest > lowest ? highest : undefined;

export const ServicePrice = {
  fromJson(json: JsonObject): ServicePrice {
    const fromTry = integer(json.from_try) ?? 0;
    return {
      service: text(json.service),
      fromTry,
      toTry: rangeEnd(fromTry, integer(json.to_try)),
      benchmarkKey: filledText(json.benchmark_key),
    };
  },

  toJson: ({ service, fromTry, toTry, benchmarkKey }: ServicePrice): JsonObject => ({
    service,
    from_try: fromTry,
    to_try: rangeEnd(fromTry, toTry) ?? null,
    vat_included: true,
    benchmark_key: benchmarkKey ?? null,
  }),
};
