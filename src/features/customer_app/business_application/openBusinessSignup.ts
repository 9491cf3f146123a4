import { stateProvider } from '~/core/container';
import type { AppContext } from '~/core/router';
import { appModeProvider } from '../app_mode/appModeProvider';

/** Whether the customer account is wanted for the sake of a workshop that is to be signed up. */
export const businessSignupIntentProvider = stateProvider<boolean>(() => false, {
  name: 'businessSignupIntent',
  autoDispose: false,
});

/** Leads the owner of a workshop to the application form, which belongs to a customer account. */
export async function openBusinessSignup(context: AppContext): Promise<void> {
  const { container, router } = context;
  container.read(businessSignupIntentProvider.controller).state = true;
  await container.read(appModeProvider.controller).set('customer');
  if (!context.mounted) return;
  router.go('/m/hesap');
  void router.push('/m/isletme-hesabi');
}
