import type { ReactNode } from 'react';
import { onTestFinished } from 'vitest';
import { render } from 'vitest-browser-react';
import { Container, ContainerContext } from '~/core/container';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { type AppContext, AppHostContext } from '../router/AppContext';
import { AppRouter } from '../router/AppRouter';
import { RouterView } from '../router/RouterView';
import type { RouteNode } from '../router/routes';
import { AppTheme, applyTheme } from '../theme/AppTheme';
import { SnackHost } from './SnackHost';
import { SnackMessenger } from './SnackMessenger';

/** For tests: one page, or a table of them, with everything around that sheets, dialogs and snack bars need. */
export async function renderInApp(page: ReactNode, routes: readonly RouteNode[] = []) {
  applyTheme(AppTheme.light);
  const phone = installMemoryPlatform();
  const router = new AppRouter({ routes: [...routes, { path: '/', build: () => page }], notFound: () => null });
  const context: AppContext = { container: new Container(), router, messenger: new SnackMessenger(), mounted: true };
  router.go('/');
  const screen = await render(
    <ContainerContext value={context.container}>
      <AppHostContext value={context}>
        <div style={{ position: 'fixed', inset: 0 }}>
          <RouterView router={router} />
          <SnackHost />
        </div>
      </AppHostContext>
    </ContainerContext>,
  );
  onTestFinished(() => {
    context.messenger.dispose();
    phone.restore();
  });
  return { screen, context, router, phone };
}
