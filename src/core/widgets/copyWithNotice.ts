import { platform } from '~/platform';
import type { AppContext } from '../router/AppContext';
import { AppHaptics } from '../theme/AppHaptics';
import { showAppSnack } from './showAppSnack';

/**
 * Copies a text and says so; `label` names what it is, such as "Plaka". `notice` stands in for a sentence that would
 * repeat a long text. False when the clipboard did not take it.
 */
export async function copyWithNotice(
  context: AppContext,
  text: string,
  label: string,
  { notice = `${label} kopyalandı: ${text}` }: { notice?: string } = {},
): Promise<boolean> {
  try {
    await platform.clipboard.write(text);
  } catch {
    if (context.mounted) showAppSnack(context, `${label} kopyalanamadı.`, 'error');
    return false;
  }
  void AppHaptics.selection();
  if (context.mounted) showAppSnack(context, notice, 'info');
  return true;
}
