import { CustomerApiException } from '~/core/network/CustomerApiException';
import { type AppContext, isOnTop, parseLocation } from '~/core/router';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { loginWithAppTicket } from '~/features/auth/loginWithAppTicket';
import { takeAuthError } from '~/features/auth/presentation/takeAuthError';
import { seenFlag } from '~/platform/seenFlag';
import { showAppSnack } from '~/ui/showAppSnack';
import { asApplicant } from '../business_application/asApplicant';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { appModeProvider } from './appModeProvider';

/** Noted once somebody has come over to the workshop's side: from then on, only a tap takes them there. */
export const guideOffer = seenFlag('ravelo_approval_guide_prompted');

const FAILED = 'Yazılıma geçilemedi. Lütfen tekrar dene.';

/** Why the workshop's side could not be opened; nothing when it is open. */
async function signIntoBusiness({ container }: AppContext): Promise<string | undefined> {
  if (!container.read(customerSessionProvider.controller).token) return 'Önce hesabına giriş yap.';
  try {
    const ticket = await asApplicant(container, (applications, token) => applications.panelTicket(token));
    const signedIn = await loginWithAppTicket(container, ticket);
    return signedIn ? undefined : (takeAuthError(container) ?? FAILED);
  } catch (error) {
    return error instanceof CustomerApiException ? error.message : FAILED;
  }
}

/** A page of the workshop's side, from which back leads to its first one. */
function openOverDashboard({ router }: AppContext, location: string): void {
  router.go('/dashboard');
  if (parseLocation(location).path !== '/dashboard') void router.push(location);
}

async function enterBusiness(context: AppContext, location: string): Promise<void> {
  if (!isOnTop(context)) return;
  await context.container.read(appModeProvider.controller).set('business');
  if (isOnTop(context)) openOverDashboard(context, location);
}

/**
 * Takes a vehicle owner whose workshop was approved over to its side, without a second password. The vehicle owner's
 * session stays open beside the new one. False when it did not work, which is told.
 */
export async function switchToBusiness(context: AppContext, location: string): Promise<boolean> {
  const failure = await signIntoBusiness(context);
  if (failure !== undefined) {
    showAppSnack(context, failure, 'error');
    return false;
  }
  await guideOffer.markSeen();
  await enterBusiness(context, location);
  return true;
}

/** Leads to a page of the workshop's side for somebody who may have that open already. */
export async function openBusinessPath(context: AppContext, location: string): Promise<void> {
  if (AuthState.isSignedIn(context.container.read(authControllerProvider))) await enterBusiness(context, location);
  else await switchToBusiness(context, location);
}

export const openVitrinEditor = (context: AppContext): Promise<void> => openBusinessPath(context, '/marketplace');
