import { guardedProvider } from '~/app/router/guardedProvider';
import { routerProvider } from '~/app/router/routerProvider';
import { type Container, ContainerContext, useWatch } from '~/core/container';
import { AppHostContext } from '~/core/router/AppContext';
import { lazyScreen } from '~/core/router/lazyScreen';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { CustomerThemeScope } from '~/core/theme/CustomerThemeScope';
import { ThemeRoot } from '~/core/theme/ThemeRoot';
import { idle } from '~/core/utils/idle';
import { themeModeProvider } from '~/features/settings/themeMode';
import { gloveModeProvider } from '~/platform/displayPreferences';
import { ErrorBoundary } from '~/ui/ErrorBoundary';
import { KeyboardDismissOnTap } from '~/ui/KeyboardDismissOnTap';
import { OfflineBanner } from '~/ui/OfflineBanner';
import { RouterView } from '~/ui/router/RouterView';
import { SnackHost } from '~/ui/SnackHost';

/** Nobody waits for them. Where their code is missing, the frames of the tabs say so: see `routes`. */
const RootServices = lazyScreen(async () => {
  await idle();
  return (await import('./RootServices')).RootServices;
});
const NOTHING = () => undefined;

/** The whole app in one container of providers. */
export function RaveloApp({ container }: { container: Container }) {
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
  const isStarting = useWatch(guardedProvider, ({ starting }) => starting);
  return (
    <AppHostContext value={{ router, messenger }}>
      <ThemeRoot mode={useWatch(themeModeProvider)} gloveMode={useWatch(gloveModeProvider)} />
      <CustomerThemeScope router={router}>
        <KeyboardDismissOnTap>
          <OfflineBanner>
            <RouterView router={router} />
          </OfflineBanner>
          <SnackHost />
        </KeyboardDismissOnTap>
      </CustomerThemeScope>
      <ErrorBoundary view={NOTHING}>{!isStarting && <RootServices />}</ErrorBoundary>
    </AppHostContext>
  );
}
