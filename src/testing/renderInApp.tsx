/*
 * Renders a page with a router, messenger and container of its own, on a fresh phone in memory,
 * and returns what a test needs to steer and check them. The router goes to '/' first, the place
 * it then holds becomes part of the context, and the tree is rendered with that context.
 */
import type { ReactNode } from 'react';
import { onTestFinished } from 'vitest';
import { render } from 'vitest-browser-react';
import { Container, ContainerContext } from '~/core/container';
import { type AppContext, AppHostContext } from '~/core/router/AppContext';
import { AppRouter } from '~/core/router/AppRouter';
import type { RouteNode } from '~/core/router/routes';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { RouterView } from '~/ui/router/RouterView';
import { SnackHost } from '~/ui/SnackHost';
import { installMemoryPlatform } from './memoryPlatform';
import 'virtual:themes.css';

/** For tests: one page, or a table of them, with everything around that sheets, dialogs and snack bars need. */
export async function renderInApp(page: ReactNode, routes: readonly RouteNode[] = []) {
  const phone = installMemoryPlatform();
  const router = new AppRouter({
    routes: [...routes, { path: '/', build: () => page }],
    notFound: () => null,
    ownerOf: () => 'member',
  });
  router.go('/');
  // Needs the `go` above, which puts the first place on the stack. It is taken once: after a later
  // navigation the context still holds this one.
  const [place] = router.stack.state;
  const context: AppContext = {
    ...{ container: new Container(), router, messenger: new SnackMessenger(), place },
    mounted: true,
  };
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
  // The messenger is made by hand here, so unmounting the tree is not relied on to end it.
  onTestFinished(() => context.messenger.dispose());
  return { screen, context, router, phone };
}
