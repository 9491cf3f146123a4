import type { CodeKind } from '~/core/reading/readCodes';
import { shareWorker } from '../shareWorker';

/** Reads QR codes, or codes of any kind, on the phone itself. */
export interface QrReader {
  /** What each code in the frame holds. The frame is taken over and closed. */
  read(frame: VideoFrame): Promise<string[]>;
  close(): void;
}

/** Starts to load at once. Whoever opens one closes it. */
export type OpenQrReader = (kind: CodeKind) => QrReader;

export const openBrowserQrReader: OpenQrReader = (kind) => {
  const { carryOut, close } = shareWorker(async () => (await import('./sharedQrReader')).sharedQrReader);
  return {
    read: (frame) => carryOut({ frame, kind }, [frame]).finally(() => frame.close()),
    close,
  };
};
