import { enumTable } from '~/core/utils/enums';
import type { FrameQuality } from './FrameQuality';

export const ScanHint = enumTable({
  aim: 'Plakayı çerçeveye alın',
  lowLight: 'Işık az — feneri açın',
  holdSteady: 'Sabit tutun',
  moveCloser: 'Biraz yaklaşın',
  reading: 'Okunuyor — sabit tutun',
});
export type ScanHint = keyof typeof ScanHint;

const DARK = 55;
const BLURRED = 4.5;
const READABLE_WIDTH = 0.32;

interface SeenFrame {
  readonly quality?: FrameQuality;
  readonly torchOn: boolean;
  /** Of the plate, if there is one, as a part of the frame's width. */
  readonly plateWidth?: number;
  readonly textInGuide: boolean;
}

/** What would help the next frame most. */
export function hintFor({ quality, torchOn, plateWidth, textInGuide }: SeenFrame): ScanHint {
  if (quality && quality.brightness < DARK && !torchOn) return 'lowLight';
  if (plateWidth !== undefined) return plateWidth < READABLE_WIDTH ? 'moveCloser' : 'reading';
  if (quality && quality.sharpness < BLURRED) return 'holdSteady';
  return textInGuide ? 'moveCloser' : 'aim';
}
