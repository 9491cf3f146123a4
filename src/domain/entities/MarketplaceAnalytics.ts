/*
 * Reads the week's figures of the workshop's public page from JSON. A figure that is missing or
 * can't be read becomes 0, so the numbers can be shown without checks, but a 0 does not prove that
 * the server counted none.
 */
import { decimal, integer, type JsonObject, text } from '~/core/utils/json';

/** What the workshop's public page has brought in this week. */
export interface MarketplaceAnalytics {
  readonly views: number;
  readonly phoneClicks: number;
  readonly whatsappClicks: number;
  readonly directionsClicks: number;
  readonly appointmentRequests: number;
  readonly customersWon: number;
  /**
   * Read as a decimal, unlike the counts, so a fraction is kept.
   */
  readonly conversionRate: number;
  readonly headline: string;
}

export const MarketplaceAnalytics = {
  fromJson: (json: JsonObject): MarketplaceAnalytics => ({
    views: integer(json.views) ?? 0,
    phoneClicks: integer(json.phone_clicks) ?? 0,
    whatsappClicks: integer(json.whatsapp_clicks) ?? 0,
    directionsClicks: integer(json.directions_clicks) ?? 0,
    appointmentRequests: integer(json.appointment_requests) ?? 0,
    customersWon: integer(json.customers_won) ?? 0,
    conversionRate: decimal(json.conversion_rate) ?? 0,
    headline: text(json.headline),
  }),
};
