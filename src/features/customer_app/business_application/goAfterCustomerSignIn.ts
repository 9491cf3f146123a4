import type { AppContext } from '~/core/router';
import { finishCustomerAuth } from '../auth/finishCustomerAuth';
import { businessSignupIntentProvider } from './openBusinessSignup';

/** Leads somebody who has just got an account on to the application for a workshop, if that is what they came for. */
export function goAfterCustomerSignIn(context: AppContext): void {
  const { container, router } = context;
  const intent = container.read(businessSignupIntentProvider.controller);
  const wanted = intent.state;
  intent.state = false;
  if (!wanted) {
    finishCustomerAuth(context);
    return;
  }
  router.go('/m/hesap');
  void router.push('/m/isletme-hesabi');
}
