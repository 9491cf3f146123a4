/*
 * Does the work of `PlateImageEnhancer.process` in its worker: decodes the picture, picks the
 * target, crops and stretches it, and answers with a PNG, or with undefined when there is nothing
 * large enough to read.
 */
import { Rect } from '~/core/utils/Rect';
import { answerWith } from '~/platform/background';
import { browserImageCodec } from '~/platform/imageCodec';
import { type EnhancedPlate, type EnhanceTask, PlateImageEnhancer } from './PlateImageEnhancer';

answerWith(async ({ picture, boxes, hint }: EnhanceTask): Promise<EnhancedPlate | undefined> => {
  const upright = await browserImageCodec.decode(picture);
  const target = PlateImageEnhancer.pickTarget(boxes, hint, upright);
  const part = target && PlateImageEnhancer.cropRect(target.box, upright);
  if (!part) return undefined;
  const { canvas } = PlateImageEnhancer.enhance(upright, part);
  const png = await canvas.convertToBlob({ type: 'image/png' });
  // Measured on the canvas, whose width was rounded.
  return { png, part, scale: canvas.width / Rect.width(part), targetIndex: target.index };
});
