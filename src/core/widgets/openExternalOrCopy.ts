import { platform } from '~/platform';
import type { AppContext } from '../router/AppContext';
import { copyWithNotice } from './copyWithNotice';

/**
 * Opens a link outside the app; when nothing takes it, copies `fallback` instead. `label` says both, such as
 * "WhatsApp açılamadı; mesaj". Call it within the tap, before any `await`, or the browser blocks the link.
 */
export async function openExternalOrCopy(
  context: AppContext,
  url: string,
  fallback: string,
  label: string,
): Promise<boolean> {
  const mode = /^tel:/i.test(url) ? 'platform' : 'external';
  const opened = await platform.urlLauncher.open(url, mode).catch(() => false);
  if (!opened && context.mounted) await copyWithNotice(context, fallback, label);
  return opened;
}
