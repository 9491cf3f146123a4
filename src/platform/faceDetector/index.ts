import type { Rect } from '~/core/utils/Rect';

/** Finds the faces in pictures, on the phone itself. */
export interface FaceDetector {
  /** In pixels of the upright picture, each with its hair. */
  find(picture: Blob): Promise<Rect[]>;
  close(): void;
}

/** Starts to load at once. Whoever opens one closes it. */
export type OpenFaceDetector = () => FaceDetector;

export const openBrowserFaceDetector: OpenFaceDetector = () => {
  const shared = import('./sharedFinder').then(({ sharedFinder }) => sharedFinder);
  const loaded = shared.then((finder) => finder.open());
  // Whoever looks for faces will hear of it.
  loaded.catch(() => {});
  return {
    async find(picture) {
      const image = await createImageBitmap(picture);
      return (await shared).carryOut(image, [image]);
    },
    close() {
      shared.then((finder) => finder.close()).catch(() => {});
    },
  };
};
