import { filledText, type JsonObject } from '~/core/utils/json';

/** Where the key of a vehicle is now. */
export interface VehicleKeyInfo {
  /** As sent, such as "cabinet". */
  readonly currentStatus: string;
  readonly currentHolderText?: string;
  readonly cabinetLocation?: string;
}

export const VehicleKeyInfo = {
  fromJson: (json: JsonObject): VehicleKeyInfo => ({
    currentStatus: filledText(json.current_status) ?? 'received',
    currentHolderText: filledText(json.current_holder_text),
    cabinetLocation: filledText(json.cabinet_location),
  }),
};
