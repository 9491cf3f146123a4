import type { Ref } from '~/core/container';
import { isSafePushRoute } from '~/core/push/isSafePushRoute';
import type { AppRouter } from '~/core/router';
import { openAppRoute } from '~/core/router/openAppRoute';
import { attempt } from '~/core/utils/attempt';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { shortcutRoute, shortcutsFor } from './AppShortcut';

/** Pages between the user and the app. What opens over them goes when they do. */
const WAY_IN = ['/splash', '/login', '/join', '/legal'];

/** Opens what the user chose outside the app: a shortcut of its icon, a part of its tile. */
export class AppLauncher {
  readonly #ref: Pick<Ref, 'read'>;
  readonly #router: () => AppRouter;
  #pendingRoute: string | undefined;

  constructor(ref: Pick<Ref, 'read'>, router: () => AppRouter) {
    this.#ref = ref;
    this.#router = router;
  }

  async init(): Promise<void> {
    // A moment later, when the router has finished its move.
    this.#router().stack.listen(() => queueMicrotask(() => this.#openPending()));
    const chosen = (type: string) => {
      const route = shortcutRoute(type);
      if (route) this.open(route);
    };
    await attempt(() => platform.shortcuts.onChosen(chosen), '[Launch] kısayollar kurulamadı: ');
  }

  /** Waits until somebody has signed in and is past the documents to accept; a later route replaces one that waits. */
  open(route: string): void {
    if (!isSafePushRoute(route)) return;
    this.#pendingRoute = route;
    this.#openPending();
  }

  async onLoggedIn(): Promise<void> {
    this.#openPending();
    const { user } = this.#ref.read(authControllerProvider);
    await attempt(() => platform.shortcuts.setItems(shortcutsFor(user?.access)), '[Launch] kısayollar yazılamadı: ');
  }

  async onLoggedOut(): Promise<void> {
    this.#pendingRoute = undefined;
    await attempt(() => platform.shortcuts.setItems([]), '[Launch] kısayollar silinemedi: ');
  }

  #openPending(): void {
    const route = this.#pendingRoute;
    const router = this.#router();
    const isInside = router.current && !WAY_IN.includes(router.current.path);
    if (!route || !isInside || !AuthState.isSignedIn(this.#ref.read(authControllerProvider))) return;
    this.#pendingRoute = undefined;
    void attempt(async () => openAppRoute(router, route), `[Launch] rota açılamadı (${route}): `);
  }
}
