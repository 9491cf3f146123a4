import { provider } from '~/core/container';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { AppRouter, type Layer, type Page } from '~/core/router/AppRouter';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { lazyScreen } from '~/core/router/lazyScreen';
import { mirrorHistory } from '~/core/router/mirrorHistory';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { pageOwner } from '~/features/kept/pageOwner';
import { legalGateLocation } from '~/features/legal/legalGateLocation';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { ExpiredSession } from './ExpiredSession';
import { guardedProvider } from './guardedProvider';
import { redirect } from './redirect';
import { routesProvider } from './routesProvider';

const NotFoundScreen = lazyScreen(async () => (await import('~/shared/widgets/NotFoundScreen')).NotFoundScreen);

/** The app's one router: its table, its guards, and the browser's back button. */
export const routerProvider = provider((ref) => {
  const expired = new ExpiredSession(ref.container);
  const session = () => ref.read(authControllerProvider);

  const router = new AppRouter({
    routes: ref.read(routesProvider),
    redirect: (at) => {
      const state = ref.read(guardedProvider);
      if (at.path === '/login' && state.user && state.business && state.customerModeEnabled) {
        void ref.read(appModeProvider.controller).set('business');
      }
      return redirect(at, state);
    },
    interrupts: (target, interrupted) => {
      if (target === legalGateLocation(interrupted)) return { resumes: (next) => next === interrupted };
      return target === '/login' ? expired.interrupt(session) : undefined;
    },
    notFound: ({ path }) => <NotFoundScreen path={path} />,
    confirmsLoss: (router) => {
      const words = isCustomerPath(router.current?.path ?? '') ? 'Yazdıkların' : 'Yazdıklarınız';
      return confirmDestructive({ router }, { title: `${words} kaydedilmedi`, label: 'Yine de Çık' });
    },
    ownerOf: (path) => pageOwner(ref.container, path),
  });

  const needsSignIn = (item: Page | Layer) =>
    item.kind === 'page' && redirect(item.state, ref.read(guardedProvider)) === '/login';
  // A moment later, after the refresh.
  const settle = () => setTimeout(() => expired.settle(() => router.stack.state.some(needsSignIn)));
  ref.listen(authControllerProvider, (next, previous) => expired.changed(next, previous));
  ref.listen(memberProvider, () => router.sweep());
  ref.listen(customerSessionProvider, () => router.sweep(), { select: ({ account }) => account?.id });
  ref.listen(guardedProvider, () => {
    router.refresh();
    settle();
  });

  ref.onDispose(
    router.stack.listen(() => {
      settle();
      const { path: to = '' } = router.current ?? {};
      if (to !== CrashReporter.breadcrumbs.at(-1)?.data.to) {
        CrashReporter.addBreadcrumb({ message: 'page', category: 'navigation', data: { to } });
      }
    }),
  );
  router.go('/splash');
  ref.onDispose(mirrorHistory(router));
  ref.onDispose(() => router.dispose());
  return router;
});
