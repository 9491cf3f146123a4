import type { AppContext } from '~/core/router';
import type { Rect } from '~/core/utils/Rect';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

export interface ExportOptions {
  /** Where the share sheet opens on large screens. */
  readonly origin?: Rect;
  /** Of the vehicle, for the file's name. */
  readonly plate?: string;
}

/** Hands a photo to another app of the user's choice. */
export interface PhotoExporter {
  share(context: AppContext, photo: VehiclePhoto, options?: ExportOptions): Promise<void>;
}
