/*
 * Reads parts suppliers from JSON, one by one or as a directory, and words their distance and
 * place for display. A directory takes its suppliers from `data` and the location flag from
 * `meta`. Text that the interface requires falls back to what `text` gives for a missing value,
 * and optional text is left undefined when empty.
 */
import { joined } from '~/core/utils/joined';
import { decimal, filledText, integer, isTrue, type JsonObject, onlyObject, records, text } from '~/core/utils/json';
import { distanceLabel } from './distanceLabel';

/** A parts supplier. */
export interface SupplierCard {
  readonly id: number;
  readonly name: string;
  /** Whom to ask for. */
  readonly contactName?: string;
  readonly phone: string;
  readonly city: string;
  readonly district?: string;
  readonly address?: string;
  readonly about?: string;
  readonly distanceKm?: number;
  readonly proximity: string;
  readonly productCount?: number;
}

export const SupplierCard = {
  fromJson: (json: JsonObject): SupplierCard => ({
    id: integer(json.id) ?? 0,
    name: text(json.name),
    contactName: filledText(json.contact_name),
    phone: text(json.phone),
    city: text(json.city),
    district: filledText(json.district),
    address: filledText(json.address),
    about: filledText(json.about),
    distanceKm: decimal(json.distance_km),
    proximity: filledText(json.proximity) ?? 'nearby',
    productCount: integer(json.product_count),
  }),

  // Both values go along because the distance in km may be missing; proximity never is, as
  // `fromJson` puts 'nearby' where none was sent.
  distance: ({ distanceKm, proximity }: SupplierCard): string => distanceLabel(distanceKm, proximity),

  /** "Ümraniye / İstanbul" */
  place: ({ district, city }: Pick<SupplierCard, 'district' | 'city'>): string => joined([district, city], ' / '),
};

/** The suppliers near the workshop. */
export interface SupplierDirectory {
  readonly suppliers: readonly SupplierCard[];
  /** Whether the workshop has said where it is, so that there are distances. */
  readonly hasLocation: boolean;
}

export const SupplierDirectory = {
  // Without a `meta` object the flag goes through `isTrue` as undefined, so a reply that says
  // nothing of the location does not claim one.
  fromReply: ({ data, meta }: JsonObject): SupplierDirectory => ({
    suppliers: records(data, SupplierCard.fromJson),
    hasLocation: isTrue(onlyObject(meta)?.has_location),
  }),
};
