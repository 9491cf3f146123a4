import { type JsonObject, text } from '~/core/utils/json';

/** Where a customer follows an order. */
export interface TrackingLink {
  readonly url: string;
}

export const TrackingLink = {
  fromJson: (json: JsonObject): TrackingLink => ({ url: text(json.tracking_url) }),
};
