import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';

const detector = platform.openFaceDetector();

const faces = {
  /** In the picture that is chosen next. */
  async find() {
    const address = await platform.picturePicker.pick('gallery', { quality: 100, maxWidth: Infinity });
    const picture = await readLocalFile(address!);
    const start = performance.now();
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
