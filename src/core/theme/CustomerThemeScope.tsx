import { type ReactNode, useLayoutEffect } from 'react';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import type { AppRouter } from '../router';
import './CustomerThemeScope.css';

interface CustomerThemeScopeProps {
  router: AppRouter;
  children: ReactNode;
}

/** Marks the root element while a customer page is shown, for the looks that differ there. */
export function CustomerThemeScope({ router, children }: CustomerThemeScopeProps) {
  useLayoutEffect(() => {
    const root = document.documentElement;
    const mark = () => root.toggleAttribute('data-customer', isCustomerPath(router.current?.path ?? ''));
    mark();
    return router.stack.listen(mark);
  }, [router]);
  return children;
}
