/*
 * Registers the referral page, whose code is loaded by a dynamic import.
 */
import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/referrals', async () => (await import('./presentation/ReferralScreen')).ReferralScreen),
];
