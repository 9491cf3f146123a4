import type { AppContext } from '~/core/router/AppContext';
import { platform } from '~/platform';
import { copyWithNotice } from './copyWithNotice';

/**
 * Opens a link outside the app; when nothing takes it, copies `fallback` instead. `label` says both, such as "Arama
 * açılamadı; numara". Call it within the tap, before any `await`: browsers block all others.
 */
export async function openExternalOrCopy(
  context: AppContext,
  url: string,
  fallback: string,
  label: string,
): Promise<boolean> {
  const opened = await platform.urlLauncher.open(url).catch(() => false);
  if (!opened && context.mounted) await copyWithNotice(context, fallback, label);
  return opened;
}
