import { createContext, use, useEffect, useState } from 'react';
import { type Container, useContainer } from '../container';
import type { AppRouter, Layer, Page } from './AppRouter';
import type { SnackMessenger } from './SnackMessenger';

interface AppHost {
  readonly router: AppRouter;
  readonly messenger: SnackMessenger;
}

export const StackItemContext = createContext<Page | Layer | undefined>(undefined);

export const AppHostContext = createContext<AppHost | undefined>(undefined);

/** What a component hands to the functions that act for it: dialogs, snack bars, navigation, providers. */
export interface AppContext extends AppHost {
  readonly container: Container;
  /** False once the component has left the screen. */
  readonly mounted: boolean;
  /** The page, sheet or dialog that the component stands in. */
  readonly place?: Page | Layer;
}

export function useAppHost(): AppHost {
  const host = use(AppHostContext);
  if (!host) throw new Error('There is no app around this component');
  return host;
}

export function useAppContext(): AppContext {
  const container = useContainer();
  const { router, messenger } = useAppHost();
  const place = use(StackItemContext);
  const [context] = useState(() => {
    let isThere = true;
    return {
      ...{ container, router, messenger, place },
      get mounted() {
        // A page that has been left is still drawn while it fades out, or until its work is saved.
        return isThere && (!place || router.shows(place));
      },
      set mounted(isDrawn) {
        isThere = isDrawn;
      },
    };
  });
  useEffect(() => {
    context.mounted = true;
    return () => {
      context.mounted = false;
    };
  }, [context]);
  return context;
}

export function useRouter(): AppRouter {
  return useAppHost().router;
}
