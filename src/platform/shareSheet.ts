import type { Rect } from '~/core/utils/Rect';
import { browserSaveFile } from './saveFile';

export interface Shared {
  readonly text?: string;
  readonly file?: File;
}

/** Lets the user send something with an app of his choice. `openShareSheet` is for pages. */
export interface ShareSheet {
  /**
   * False when it takes another tap, as the last one was too long ago. Fails when the phone has no such sheet or can't
   * take the text; a file is then saved on it instead. A user who closes the sheet has not failed. Large screens open
   * it beside `origin`.
   */
  share(content: Shared, origin?: Rect): Promise<boolean>;
}

export const browserShareSheet: ShareSheet = {
  async share({ text, file }) {
    const files = file && [file];
    if (file && !navigator.canShare?.({ files })) {
      await browserSaveFile(file);
      return true;
    }
    const isLate = !navigator.userActivation.isActive;
    try {
      await navigator.share({ text, files });
    } catch (error) {
      const reason = error instanceof DOMException && error.name;
      if (reason === 'AbortError') return true;
      if (reason !== 'NotAllowedError') throw error;
      if (isLate) return false;
      // Android refuses some types of files, and says so no earlier.
      if (!file) throw error;
      await browserSaveFile(file);
    }
    return true;
  },
};
