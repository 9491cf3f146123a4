import { breathe } from './breathe';

/** Half of a frame: the other half is left to the page. */
const STRETCH_MS = 8;

/** Goes through a list that grows with the workshop. The page goes on drawing and taking taps meanwhile. */
export async function bitByBit<T>(items: Iterable<T> | AsyncIterable<T>, act: (item: T) => void): Promise<void> {
  let until = 0;
  for await (const item of items) {
    if (performance.now() >= until) {
      await breathe('user-visible');
      until = performance.now() + STRETCH_MS;
    }
    act(item);
  }
}
