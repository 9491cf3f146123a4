import { platform } from '~/platform';
import type { FaceDetector } from '~/platform/faceDetector';
import { readLocalFile } from '~/platform/localFile';

/** It brings 30 MB, which would hold up whatever else is measured on this page. */
let detector: FaceDetector | undefined;

const faces = {
  /** In the picture that is chosen next. */
  async find() {
    const address = await platform.picturePicker.pick('gallery', { quality: 100, maxWidth: Infinity });
    const picture = await readLocalFile(address!);
    const start = performance.now();
    detector ??= platform.openFaceDetector();
    const boxes = await detector.find(picture);
    return { boxes, time: performance.now() - start };
  },
};

declare global {
  interface Window {
    faces: typeof faces;
  }
}
window.faces = faces;
