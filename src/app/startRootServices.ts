import { appLauncherProvider } from '~/app/launcher/appLauncherProvider';
import { pushServiceProvider } from '~/app/push/pushServiceProvider';
import { routerProvider } from '~/app/router/routerProvider';
import type { Container } from '~/core/container';
import { dataVersionProvider, setRootDataVersionController } from '~/core/data/dataVersion';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { attempt } from '~/core/utils/attempt';
import { quiet } from '~/core/utils/quiet';
import { sayOwedFarewells } from '~/data/api/farewells';
import { forgetDoubts } from '~/data/api/takes';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import type { CustomerSessionState } from '~/features/customer_app/session/CustomerSessionController';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { homeWidgetPublisherProvider } from '~/features/home_widget/homeWidgetPublisherProvider';
import { keptFormsProvider } from '~/features/kept/KeptForms';
import { keptWorkProvider } from '~/features/kept/KeptWork';
import { loadMemberWork } from '~/features/kept/loadMemberWork';
import { intakeDraftStoreProvider } from '~/features/quick_intake/IntakeDraftStore';
import { recentSearchesProvider } from '~/features/search/RecentSearches';
import { hapticsPrefProvider, motionPrefProvider } from '~/platform/displayPreferences';
import { soundPrefProvider } from '~/platform/soundPrefProvider';
import { keepFresh } from './keepFresh';

/** Ties the two sessions to what lies outside the screens: push, launcher shortcuts, the home-screen tile. */
export function startRootServices(container: Container): () => void {
  const push = container.read(pushServiceProvider);
  const launcher = container.read(appLauncherProvider);
  const tile = container.read(homeWidgetPublisherProvider);
  const auth = container.read(authControllerProvider.controller);
  const customer = container.read(customerSessionProvider.controller);

  let isRunning = true;
  /**
   * What was being sent when the app was closed goes on, and so does the location of an open shift. The member's first
   * page comes before their code.
   */
  const pickUpWork = async () => {
    await quiet();
    const [works, { shiftLocationPingerProvider }] = await Promise.all([
      loadMemberWork(),
      import('~/features/shifts/shiftLocationPingerProvider'),
    ]);
    for (const work of [...works, shiftLocationPingerProvider]) if (isRunning) container.read<unknown>(work);
  };

  const onBusinessSession = (signedIn: boolean, before = false) => {
    if (signedIn === before) return;
    if (signedIn) {
      void push.onLoggedIn();
      void launcher.onLoggedIn();
      void attempt(pickUpWork, '[Intake] yarım kalanlar alınamadı: ');
    } else {
      void push.onLoggedOut();
      void launcher.onLoggedOut();
      void tile.clear();
    }
  };
  let lastCustomer: number | undefined;
  const onCustomerSession = (id: number | undefined) => {
    if (id === undefined) return;
    if (lastCustomer !== undefined && id !== lastCustomer) forgetDoubts();
    lastCustomer = id;
    void push.onCustomerSignedIn();
  };
  const onBackOnline = () => {
    void sayOwedFarewells();
    void push.register();
  };
  /** The server has ended the session while the app was closed. */
  const onEndedBefore = () => {
    void push.onLoggedOutBefore();
    void tile.clear();
  };
  const customerId = ({ account }: CustomerSessionState) => account?.id;

  // A session may have been found before the first page was drawn and this begins to listen.
  const stops = [
    container.listen(authControllerProvider, onBusinessSession, { select: AuthState.isSignedIn, immediately: true }),
    container.listen(customerSessionProvider, onCustomerSession, { select: customerId, immediately: true }),
    keepFresh(container),
    // Whoever is found only now has asked for all of it himself.
    container.listen(memberProvider, (_, former) => void (former && forgetDoubts())),
    NetworkStatus.offline.listen((isOffline) => void (isOffline || onBackOnline())),
  ];
  customer.onSigningOut = () => push.onCustomerSigningOut();

  void push.init();
  void sayOwedFarewells();
  stops.push(auth.onSessionEnd(() => void (AuthState.isSignedIn(auth.state) || onEndedBefore())));
  void launcher.init();
  void tile.listenClicks((route) => launcher.open(route));

  // They hear of it when a session ends or its member signs out, and forget what nobody comes back for.
  const stores = [intakeDraftStoreProvider, keptFormsProvider, keptWorkProvider, recentSearchesProvider];
  for (const store of stores) container.read<unknown>(store);
  stops.push(container.read(keptFormsProvider).follow(container.read(routerProvider)));

  // These load what was stored when they are first read; they count from the start, not from the settings page on.
  for (const preference of [hapticsPrefProvider, motionPrefProvider, soundPrefProvider]) container.read(preference);
  setRootDataVersionController(container.read(dataVersionProvider.controller));

  return () => {
    isRunning = false;
    for (const stop of stops) stop();
    setRootDataVersionController(undefined);
  };
}
