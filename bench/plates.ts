import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { MlkitPlateOcrService } from '~/data/services/MlkitPlateOcrService';
import { platform } from '~/platform';

const plates = {
  warmUp: () => platform.openTextRecognizer('plates').warmUp(),

  /** Of the picture that is chosen next: the plate taken for the right one, then all that are offered. */
  async scan() {
    let chosen = 0;
    document.addEventListener('change', () => (chosen = performance.now()), { capture: true, once: true });
    const { result } = await new MlkitPlateOcrService(platform.picturePicker).scanGallery('car');
    const time = performance.now() - chosen;
    const read = result ? [PlateScanResult.normalized(result), ...result.candidates.map(({ plate }) => plate)] : [];
    return { read, time };
  },
};

declare global {
  interface Window {
    plates: typeof plates;
  }
}
window.plates = plates;
