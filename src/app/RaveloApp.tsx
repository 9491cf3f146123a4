import { useEffect } from 'react';
import { routerProvider } from '~/app/router/routerProvider';
import { type Container, ContainerContext, useWatch } from '~/core/container';
import { AppHostContext } from '~/core/router/AppContext';
import { RouterView } from '~/core/router/RouterView';
import { CustomerThemeScope } from '~/core/theme/CustomerThemeScope';
import { gloveModeProvider } from '~/core/theme/displayPreferences';
import { ThemeRoot } from '~/core/theme/ThemeRoot';
import { ErrorBoundary } from '~/core/widgets/ErrorBoundary';
import { KeyboardDismissOnTap } from '~/core/widgets/KeyboardDismissOnTap';
import { OfflineBanner } from '~/core/widgets/OfflineBanner';
import { SnackHost } from '~/core/widgets/SnackHost';
import { snackMessengerProvider } from '~/core/widgets/SnackMessenger';
import { themeModeProvider } from '~/features/settings/themeMode';
import { TouchTooltip } from '~/ui/TouchTooltip';
import { startRootServices } from './startRootServices';

/** The whole app in one container of providers. */
export function RaveloApp({ container }: { container: Container }) {
  useEffect(() => startRootServices(container), [container]);
  return (
    <ContainerContext value={container}>
      <ErrorBoundary>
        <Pages />
      </ErrorBoundary>
    </ContainerContext>
  );
}

function Pages() {
  const router = useWatch(routerProvider);
  const messenger = useWatch(snackMessengerProvider);
  return (
    <AppHostContext value={{ router, messenger }}>
      <ThemeRoot mode={useWatch(themeModeProvider)} gloveMode={useWatch(gloveModeProvider)} />
      <CustomerThemeScope router={router}>
        <KeyboardDismissOnTap>
          <OfflineBanner>
            <RouterView router={router} />
          </OfflineBanner>
          <SnackHost />
          <TouchTooltip />
        </KeyboardDismissOnTap>
      </CustomerThemeScope>
    </AppHostContext>
  );
}
