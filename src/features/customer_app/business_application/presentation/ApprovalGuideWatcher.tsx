import { useEffect, useRef } from 'react';
import { useListen } from '~/core/container';
import { isOnTop, useAppContext, useIsOnTop } from '~/core/router';
import { useLatest } from '~/core/utils/useLatest';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { guideOffer, switchToBusiness } from '~/features/customer_app/app_mode/switchToBusiness';
import { isVitrinGuideDone } from '~/features/marketplace/vitrinSetup';
import { businessApplicationProvider } from '../businessApplicationProvider';

/**
 * Draws nothing. Opens the guide to a showcase, once, when a workshop has been approved. Whoever is busy elsewhere is
 * left alone until they come back to the tab.
 */
export function ApprovalGuideWatcher() {
  const context = useAppContext();
  const { container } = context;
  const isChecking = useRef(false);

  const check = useLatest(async () => {
    const isApproved = container.read(businessApplicationProvider).value?.status === 'approved';
    if (isChecking.current || !isApproved || AuthState.isSignedIn(container.read(authControllerProvider))) return;
    isChecking.current = true;
    try {
      if ((await guideOffer.isSeen()) || (await isVitrinGuideDone()) || !isOnTop(context)) return;
      await guideOffer.markSeen();
      await switchToBusiness(context, '/vitrin-rehberi');
    } finally {
      isChecking.current = false;
    }
  });
  useListen(businessApplicationProvider, () => void check());
  const isFree = useIsOnTop();
  useEffect(() => {
    if (isFree) void check();
  }, [isFree]);
  return null;
}
