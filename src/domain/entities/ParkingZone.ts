import { integer, type JsonObject, text } from '~/core/utils/json';

export interface ParkingZone {
  readonly id: string;
  readonly name: string;
  /** In vehicles. */
  readonly capacity?: number;
}

export const ParkingZone = {
  fromJson: (json: JsonObject): ParkingZone => ({
    id: text(json.id),
    name: text(json.name),
    capacity: integer(json.capacity),
  }),
};
