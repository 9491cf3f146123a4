import { platform } from '~/platform';
import type { AppContext } from '../router/AppContext';
import { AppHaptics } from '../theme/AppHaptics';
import { showAppSnack } from './showAppSnack';

/** Copies a text and says so; `label` names what it is, such as "Plaka". */
export async function copyWithNotice(context: AppContext, text: string, label: string): Promise<void> {
  try {
    await platform.clipboard.write(text);
  } catch {
    if (context.mounted) showAppSnack(context, `${label} kopyalanamadı.`, 'error');
    return;
  }
  void AppHaptics.selection();
  if (context.mounted) showAppSnack(context, `${label} kopyalandı: ${text}`, 'info');
}
