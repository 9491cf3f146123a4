import { preloadScreens } from '~/core/router/lazyScreen';
import { keepCode } from '~/platform/keepCode';

/**
 * Brings the whole app to the phone while nothing else is going on, so that it starts, and goes on, without a
 * connection: first its code, last the text reader, which weighs thirty times as much.
 */
export async function installApp(): Promise<void> {
  const kept = await keepCode();
  await preloadScreens();
  if (!kept) return;
  try {
    const { readerFiles } = await import('~/platform/ReaderFiles');
    await readerFiles.bringAhead();
  } catch {
    // The connection is gone: it is left to the scanner, or to the next start.
  }
}
