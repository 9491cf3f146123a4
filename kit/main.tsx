/*
 * Starts the widget catalogue as a page of its own. A router is made and pointed at its address
 * first, then tied to the browser history, and only then does React render. The contexts wrap the
 * whole tree, so the page, banner and notices share one container, router and messenger.
 */
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { Container, ContainerContext } from '~/core/container';
import { AppRouter } from '~/core/router';
import { AppHostContext } from '~/core/router/AppContext';
import { mirrorHistory } from '~/core/router/mirrorHistory';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { KeyboardDismissOnTap } from '~/ui/KeyboardDismissOnTap';
import { OfflineBanner } from '~/ui/OfflineBanner';
import { RouterView } from '~/ui/router/RouterView';
import { SnackHost } from '~/ui/SnackHost';
import { TouchTooltip } from '~/ui/TouchTooltip';
import { Display } from './Display';
import { KitPage } from './KitPage';

const router = new AppRouter({
  routes: [],
  // With an empty route list no path can match, so this fallback is what draws the catalogue.
  notFound: () => <KitPage />,
});
// Runs before the first render, so RouterView already has a location to show.
router.go('/kit/');
mirrorHistory(router);

createRoot(document.getElementById('app')!).render(
  <StrictMode>
    <ContainerContext value={new Container()}>
      <AppHostContext value={{ router, messenger: new SnackMessenger() }}>
        <Display />
        <KeyboardDismissOnTap>
          <OfflineBanner>
            <RouterView router={router} />
          </OfflineBanner>
          <SnackHost />
          <TouchTooltip />
        </KeyboardDismissOnTap>
      </AppHostContext>
    </ContainerContext>
  </StrictMode>,
);
