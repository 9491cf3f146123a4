import type { ReactNode } from 'react';
import { Sheet } from '~/ui/Sheet';
import type { AppContext } from '../router/AppContext';
import type { Accept } from '../router/AppRouter';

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
