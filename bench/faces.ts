import { turnedBack } from '~/core/reading/turnedBack';
import { platform } from '~/platform';
import type { FaceDetector } from '~/platform/faceDetector';
import { readLocalFile } from '~/platform/localFile';

/** It brings 30 MB, which would hold up whatever else is measured on this page. */
let detector: FaceDetector | undefined;

const faces = {
  /** In the picture that is chosen next, which stands upright, or is laid on its side without a note of that. */
  async find(isUpright: boolean) {
    const address = await platform.picturePicker.pick('gallery', { quality: 100, maxWidth: Infinity });
    let picture: Blob = await readLocalFile(address!);
    const { width, height } = await createImageBitmap(picture);
    if (!isUpright) picture = await onItsSide(picture);
    const start = performance.now();
    detector ??= platform.openFaceDetector();
    const boxes = await detector.find(picture, { isUpright });
    const time = performance.now() - start;
    return { boxes: isUpright ? boxes : boxes.map((box) => turnedBack(box, 1, { width, height })), time };
  },
};

async function onItsSide(picture: Blob): Promise<Blob> {
  const upright = await createImageBitmap(picture);
  const canvas = new OffscreenCanvas(upright.height, upright.width);
  const context = canvas.getContext('2d')!;
  context.translate(upright.height, 0);
  context.rotate(Math.PI / 2);
  context.drawImage(upright, 0, 0);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.95 });
}

declare global {
  interface Window {
    faces: typeof faces;
  }
}
window.faces = faces;
