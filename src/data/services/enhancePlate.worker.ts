import { answerWith } from '~/platform/background';
import { browserImageCodec } from '~/platform/imageCodec';
import { type EnhancedPlate, type EnhanceTask, PlateImageEnhancer } from './PlateImageEnhancer';

answerWith(async ({ picture, boxes, hint }: EnhanceTask): Promise<EnhancedPlate | undefined> => {
  const upright = await browserImageCodec.decode(picture);
  const target = PlateImageEnhancer.pickTarget(boxes, hint, upright);
  const crop = target && PlateImageEnhancer.cropRect(target.box, upright);
  if (!crop) return undefined;
  const { canvas } = PlateImageEnhancer.enhance(upright, crop);
  return { png: await canvas.convertToBlob({ type: 'image/png' }), targetIndex: target.index };
});
