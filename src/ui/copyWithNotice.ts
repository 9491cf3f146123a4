import type { AppContext } from '~/core/router/AppContext';
import { platform } from '~/platform';
import { AppHaptics } from '~/platform/AppHaptics';
import { showAppSnack } from './showAppSnack';

interface CopyOptions {
  /** In place of a sentence that would repeat a long text. */
  notice?: string;
  /** Offered when the clipboard did not take it, in place of another try. */
  again?: () => void;
}

/**
 * Copies a text and says so; `label` names what it is, such as "Plaka". False when the clipboard did not take it. Call
 * it within the tap: a text that has to be asked for comes as a promise, and when it does not come, this fails.
 */
export async function copyWithNotice(
  context: AppContext,
  text: string | Promise<string>,
  label: string,
  { notice, again = () => void copyWithNotice(context, text, label, { notice }) }: CopyOptions = {},
): Promise<boolean> {
  const copying = platform.clipboard.write(text).then(
    () => true,
    () => false,
  );
  const copied = await text;
  if (!(await copying)) {
    const retry = { actionLabel: 'Tekrar dene', onAction: again };
    if (context.mounted) showAppSnack(context, `${label} kopyalanamadı.`, 'error', retry);
    return false;
  }
  void AppHaptics.selection();
  if (context.mounted) showAppSnack(context, notice ?? `${label} kopyalandı: ${copied}`, 'info');
  return true;
}
