import { type JsonObject, optionalText } from '~/core/utils/json';

/** Where the key of a vehicle is now. */
export interface VehicleKeyInfo {
  /** As sent, such as "cabinet". */
  readonly currentStatus: string;
  readonly currentHolderText?: string;
  readonly cabinetLocation?: string;
}

export const VehicleKeyInfo = {
  fromJson: (json: JsonObject): VehicleKeyInfo => ({
    currentStatus: optionalText(json.current_status) ?? 'received',
    currentHolderText: optionalText(json.current_holder_text),
    cabinetLocation: optionalText(json.cabinet_location),
  }),
};
