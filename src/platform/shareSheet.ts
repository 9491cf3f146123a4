import type { Rect } from '~/core/utils/Rect';

export interface Shared {
  readonly text?: string;
  readonly file?: File;
}

/** Lets the user send something with an app of his choice. */
export interface ShareSheet {
  /**
   * Fails when the phone has no such sheet or can't take the content; a user who closes it has not failed. Large
   * screens open it beside `origin`.
   */
  share(content: Shared, origin?: Rect): Promise<void>;
}

export const browserShareSheet: ShareSheet = {
  async share({ text, file }) {
    try {
      await navigator.share({ text, files: file && [file] });
    } catch (error) {
      if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
    }
  },
};
