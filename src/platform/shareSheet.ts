import type { Rect } from '~/core/utils/Rect';
import { browserSaveFile } from './saveFile';

export interface Shared {
  readonly text?: string;
  readonly file?: File;
}

/** Lets the user send something with an app of his choice. */
export interface ShareSheet {
  /**
   * Fails when the phone has no such sheet or can't take the text; a file is then saved on it instead. A user who
   * closes the sheet has not failed. Large screens open it beside `origin`.
   */
  share(content: Shared, origin?: Rect): Promise<void>;
}

export const browserShareSheet: ShareSheet = {
  async share({ text, file }) {
    const files = file && [file];
    if (file && !navigator.canShare?.({ files })) return browserSaveFile(file);
    try {
      await navigator.share({ text, files });
    } catch (error) {
      const reason = error instanceof DOMException && error.name;
      if (reason === 'AbortError') return;
      // Browsers want a fresh tap, and the file may have been on its way for long.
      if (!file || reason !== 'NotAllowedError') throw error;
      await browserSaveFile(file);
    }
  },
};
