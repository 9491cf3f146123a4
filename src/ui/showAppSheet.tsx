import type { ReactNode } from 'react';
import type { AppContext } from '~/core/router/AppContext';
import type { Accept } from '~/core/router/AppRouter';
import { Sheet } from '~/ui/Sheet';

/**
 * Opens a bottom sheet, usually with an `AppSheetBody`, and waits for its result; none when it is dismissed. With
 * `accept`, it stays open until what was entered there has been taken.
 */
export function showAppSheet<T>(
  { router }: Pick<AppContext, 'router'>,
  content: ReactNode,
  accept?: Accept<T>,
): Promise<T | undefined> {
  return router.show<T>(<Sheet>{content}</Sheet>, accept);
}
