import type { AppContext } from '~/core/router';

/** The pages that lead into an account. They may lie on one another. */
export const SIGN_IN_PAGES = ['/m/giris', '/m/kayit', '/m/dogrula', '/m/kodla-giris', '/m/sifre-sifirla'];

/** Somebody has signed in: closes the whole way there, so that they go on where it began. */
export function finishCustomerAuth({ router }: Pick<AppContext, 'router'>): void {
  const [first, ...above] = router.stack.state.filter(
    (item) => item.kind === 'page' && SIGN_IN_PAGES.includes(item.state.path),
  );
  if (!first || first === router.stack.state[0]) {
    router.go('/m/hesap');
    return;
  }
  for (const { id } of [first, ...above].reverse()) router.remove(id, true);
}
