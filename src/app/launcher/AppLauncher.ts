import { guardedProvider } from '~/app/router/guardedProvider';
import { parentsOf } from '~/app/router/parentsOf';
import { mustWait, redirect } from '~/app/router/redirect';
import { routesProvider } from '~/app/router/routesProvider';
import type { Ref } from '~/core/container';
import { isSafePushRoute } from '~/core/push/isSafePushRoute';
import { type AppRouter, parseLocation } from '~/core/router';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { attempt } from '~/core/utils/attempt';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { openAppRoute } from '~/features/notifications/openAppRoute';
import { platform } from '~/platform/basics';
import { shortcutRoute, shortcutsFor } from './AppShortcut';

/** Where the app begins by itself: nobody who comes there has asked for a page. */
const ENTRANCES = ['/', '/splash'];

/** Opens what the user chose outside the app: an address, a shortcut of its icon, a part of its tile. */
export class AppLauncher {
  readonly #ref: Ref;
  readonly #router: AppRouter;
  #pendingRoute: string | undefined;

  constructor(ref: Ref, router: AppRouter) {
    this.#ref = ref;
    this.#router = router;
    // A moment later, when the router has followed the change.
    ref.listen(guardedProvider, () => setTimeout(() => this.#openPending()));
    // Whoever changes over to the other half of the app no longer waits for a page of this one.
    ref.listen(appModeProvider, ({ mode }, before) => {
      const isCustomers = isCustomerPath(parseLocation(this.#pendingRoute ?? '').path);
      if (before?.ready && isCustomers !== (mode === 'customer')) this.#pendingRoute = undefined;
    });
  }

  async init(): Promise<void> {
    const chosen = (type: string) => {
      const route = shortcutRoute(type);
      if (route) this.open(route);
    };
    await attempt(() => platform.shortcuts.onChosen(chosen), '[Launch] kısayollar kurulamadı: ');
  }

  /** Waits until the guards let the user pass; a later route replaces one that waits. */
  open(route: string): void {
    if (!isSafePushRoute(route) || ENTRANCES.includes(parseLocation(route).path)) return;
    if (this.#isFree(route)) {
      this.#navigate(route);
    } else {
      this.#pendingRoute = route;
      this.#router.preload(route);
      this.#openPending();
    }
  }

  async onLoggedIn(): Promise<void> {
    const { user } = this.#ref.read(authControllerProvider);
    await attempt(() => platform.shortcuts.setItems(shortcutsFor(user?.access)), '[Launch] kısayollar yazılamadı: ');
  }

  async onLoggedOut(): Promise<void> {
    this.#pendingRoute = undefined;
    await attempt(() => platform.shortcuts.setItems([]), '[Launch] kısayollar silinemedi: ');
  }

  /** False while the way in still leads on, from a page that is about to give way to another. */
  get #isSettled(): boolean {
    const guarded = this.#ref.read(guardedProvider);
    const { current } = this.#router;
    return !guarded.starting && current !== undefined && redirect(current, guarded) === undefined;
  }

  #isFree(route: string): boolean {
    return this.#isSettled && !mustWait(parseLocation(route), this.#ref.read(guardedProvider));
  }

  #openPending(): void {
    const route = this.#pendingRoute;
    if (!route || !this.#isSettled) return;
    // Whoever has been in one half of the app begins there.
    if (parseLocation(route).path === '/login' && this.#ref.read(appModeProvider).mode) {
      this.#pendingRoute = undefined;
      return;
    }
    this.#enterHalfOf(route);
    if (!this.#isFree(route)) return;
    this.#pendingRoute = undefined;
    // Nothing but the tab that the start leads to is open: "back" then goes where it would, had somebody come from
    // there.
    const isFirst = this.#router.stack.state.length === 1;
    for (const page of [...(isFirst ? parentsOf(this.#ref.read(routesProvider), route) : []), route])
      this.#navigate(page);
  }

  /** The way in leads to the half of the app that was used last; a page lies over the tabs of its own. */
  #enterHalfOf(route: string): void {
    const isCustomers = isCustomerPath(parseLocation(route).path);
    const isThere = isCustomerPath(this.#router.current?.path ?? '') === isCustomers;
    const mayEnter = isCustomers || AuthState.isSignedIn(this.#ref.read(authControllerProvider));
    if (!isThere && mayEnter) this.#router.go(isCustomers ? '/m' : '/dashboard');
  }

  #navigate(route: string): void {
    // What follows the path may be a secret, such as an invitation to write a review.
    const { path } = parseLocation(route);
    void attempt(async () => openAppRoute(this.#router, route), `[Launch] rota açılamadı (${path}): `);
  }
}
