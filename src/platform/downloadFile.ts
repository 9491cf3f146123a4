/** The service worker looks here for what the reader's worker asks for: see src/sw.ts. */
export const READER_CACHE = 'text-reader';
/** So long without a byte, and the connection is gone, whatever it says. */
const LONGEST_SILENCE_MS = 30_000;

interface Wanted {
  readonly address: string;
  /** Whether it stays on the phone. */
  readonly isKept: boolean;
}

/** Tells how many bytes have come. */
export type Download = (file: Wanted, onBytes: (sum: number) => void) => Promise<void>;

const keep = async (address: string, file: Response) => (await caches.open(READER_CACHE)).put(address, file);

export const downloadFile: Download = async ({ address, isKept }, onBytes) => {
  const silence = new AbortController();
  const listen = () => setTimeout(() => silence.abort(new Error('No connection')), LONGEST_SILENCE_MS);
  let timer = listen();
  try {
    const response = await fetch(address, { cache: 'no-cache', signal: silence.signal });
    if (!response.ok || !response.body) throw new Error(`The reader's files can't be had: ${response.status}`);
    // Where there is no room for it, the browser's own cache has to do.
    const kept = isKept && keep(address, response.clone()).catch(() => {});
    let sum = 0;
    const count = (chunk: Uint8Array) => {
      clearTimeout(timer);
      timer = listen();
      sum += chunk.length;
      onBytes(sum);
    };
    await response.body.pipeTo(new WritableStream({ write: count }));
    await kept;
  } finally {
    clearTimeout(timer);
  }
};
