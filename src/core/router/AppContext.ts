import { createContext, use, useEffect, useState } from 'react';
import { type Container, useContainer } from '../container';
import type { SnackMessenger } from '../widgets/SnackMessenger';
import type { AppRouter } from './AppRouter';

export interface AppHost {
  readonly router: AppRouter;
  readonly messenger: SnackMessenger;
}

export const AppHostContext = createContext<AppHost | undefined>(undefined);

/** What a component hands to the functions that act for it: dialogs, snack bars, navigation, providers. */
export interface AppContext extends AppHost {
  readonly container: Container;
  /** False once the component has left the screen. */
  readonly mounted: boolean;
}

export function useAppHost(): AppHost {
  const host = use(AppHostContext);
  if (!host) throw new Error('There is no app around this component');
  return host;
}

export function useAppContext(): AppContext {
  const container = useContainer();
  const { router, messenger } = useAppHost();
  const [context] = useState(() => ({ container, router, messenger, mounted: true }));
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
