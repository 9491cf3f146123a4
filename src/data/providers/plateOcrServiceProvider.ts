// Placeholder so that the app builds while the recognizer's author finishes. To be replaced whole.
import { provider } from '~/core/container';
import type { PlateOcrService } from '../services/PlateOcrService';

export const plateOcrServiceProvider = provider<PlateOcrService>(() => ({
  scanPhoto: async () => undefined,
  scanGallery: async () => ({ cancelled: true }),
}));
