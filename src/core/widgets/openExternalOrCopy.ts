import { platform } from '~/platform';
import type { ReservedLink } from '~/platform/urlLauncher';
import type { AppContext } from '../router/AppContext';
import { copyWithNotice } from './copyWithNotice';

/**
 * Opens a link outside the app; when nothing takes it, copies `fallback` instead. `label` says both, such as
 * "WhatsApp açılamadı; mesaj". Call it within the tap, before any `await`, or with a link that was `reserved` there:
 * browsers block all others.
 */
export async function openExternalOrCopy(
  context: AppContext,
  url: string,
  fallback: string,
  label: string,
  reserved?: ReservedLink,
): Promise<boolean> {
  const mode = /^tel:/i.test(url) ? 'platform' : 'external';
  const opening = reserved ? reserved.open(url) : platform.urlLauncher.open(url, mode);
  const opened = await opening.catch(() => false);
  if (!opened && context.mounted) await copyWithNotice(context, fallback, label);
  return opened;
}
