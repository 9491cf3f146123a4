import type { AppContext } from '~/core/router';
import { tourControllerProvider } from './tourControllerProvider';

const NOTICE_MS = 4_000;

/** Has every page show its tour again when it is opened next. */
export async function replayTours(context: AppContext): Promise<void> {
  await context.container.read(tourControllerProvider.controller).resetAll();
  if (!context.mounted) return;
  const content = 'Tanıtımlar sıfırlandı. Ekranları açtıkça yeniden göreceksiniz.';
  context.messenger.show({ content, durationMs: NOTICE_MS });
}
