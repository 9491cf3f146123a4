import { filledText, integer, type JsonObject, onlyObject } from '~/core/utils/json';

/** What a customer tells of the vehicle; its plate stays masked until an offer is accepted. */
export interface QuoteVehicle {
  readonly brand?: string;
  readonly model?: string;
  readonly year?: number;
}

export const QuoteVehicle = {
  /** Of a request, which names it in a record of its own or among its other fields. */
  parse(request: JsonObject): QuoteVehicle {
    const vehicle = onlyObject(request.vehicle) ?? {};
    return {
      brand: filledText(vehicle.brand ?? request.vehicle_brand),
      model: filledText(vehicle.model ?? request.vehicle_model),
      year: integer(vehicle.year ?? request.vehicle_year),
    };
  },

  /** "Fiat Egea 2019", or "" when nothing is known. */
  title: ({ brand, model, year }: QuoteVehicle): string =>
    [brand, model, year].filter((part) => part !== undefined).join(' '),
};
