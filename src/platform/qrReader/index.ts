import type { CodeKind } from '~/core/reading/readCodes';

/** Reads QR codes, or codes of any kind, on the phone itself. */
export interface QrReader {
  /** What each code in the frame holds. The frame is taken over and closed. */
  read(frame: VideoFrame): Promise<string[]>;
  close(): void;
}

/** Starts to load at once. Whoever opens one closes it. */
export type OpenQrReader = (kind: CodeKind) => QrReader;

export const openBrowserQrReader: OpenQrReader = (kind) => {
  const shared = import('./sharedQrReader').then(({ sharedQrReader }) => sharedQrReader);
  const loaded = shared.then((reader) => reader.open());
  // Whoever reads will hear of it.
  loaded.catch(() => {});
  return {
    async read(frame) {
      try {
        return await (await shared).carryOut({ frame, kind }, [frame]);
      } finally {
        frame.close();
      }
    },
    close() {
      shared.then((reader) => reader.close()).catch(() => {});
    },
  };
};
