import type { AppContext } from '~/core/router/AppContext';
import type { Rect } from '~/core/utils/Rect';
import { platform } from '~/platform';
import type { Shared } from '~/platform/shareSheet';
import { askToConfirm } from './askToConfirm';

/**
 * Lets the user send something with an app of their choice. What was on its way for so long that the phone has forgotten
 * the tap waits for another one. Fails when the phone can't share it.
 */
export async function openShareSheet(context: AppContext, content: Shared, origin?: Rect): Promise<void> {
  while (context.mounted && !(await platform.shareSheet.share(content, origin))) {
    if (!(await askToConfirm(context, { title: 'Paylaşıma hazır', label: 'Paylaş' }))) return;
  }
}
