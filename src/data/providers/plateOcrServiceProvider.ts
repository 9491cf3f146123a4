/*
 * Provides the plate OCR service, made from the ML Kit class with the platform's picture picker
 * passed in.
 */
import { provider } from '~/core/container';
import { MlkitPlateOcrService } from '~/data/services/MlkitPlateOcrService';
import type { PlateOcrService } from '~/data/services/PlateOcrService';
import { platform } from '~/platform';

export const plateOcrServiceProvider = provider(
  (): PlateOcrService => new MlkitPlateOcrService(platform.picturePicker),
  { name: 'plateOcrService' },
);
