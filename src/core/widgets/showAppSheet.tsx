import type { ReactNode } from 'react';
import { Sheet } from '~/ui/Sheet';
import type { AppContext } from '../router/AppContext';

/** Opens a bottom sheet, usually with an `AppSheetBody`, and waits for its result; none when it is dismissed. */
export function showAppSheet<T>({ router }: Pick<AppContext, 'router'>, content: ReactNode): Promise<T | undefined> {
  return router.show<T>(<Sheet>{content}</Sheet>);
}
