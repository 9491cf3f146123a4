import { useRef } from 'react';
import { useListen } from '~/core/container';
import { useAppContext } from '~/core/router';
import { seenFlag } from '~/core/utils/seenFlag';
import type { BusinessApplicationStatus } from '~/domain/enums/BusinessApplicationStatus';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { switchToBusiness } from '~/features/customer_app/app_mode/switchToBusiness';
import { isVitrinGuideDone } from '~/features/marketplace/vitrinSetup';
import { businessApplicationProvider } from '../businessApplicationProvider';

const prompted = seenFlag('ravelo_approval_guide_prompted');

/** Draws nothing. Opens the guide to a showcase, once, as soon as a workshop has been approved. */
export function ApprovalGuideWatcher() {
  const context = useAppContext();
  const isChecking = useRef(false);

  const check = async (status: BusinessApplicationStatus | undefined) => {
    if (isChecking.current || status !== 'approved') return;
    if (AuthState.isSignedIn(context.container.read(authControllerProvider))) return;
    isChecking.current = true;
    try {
      if ((await prompted.isSeen()) || (await isVitrinGuideDone())) return;
      await prompted.markSeen();
      if (context.mounted) await switchToBusiness(context, '/vitrin-rehberi');
    } finally {
      isChecking.current = false;
    }
  };
  useListen(businessApplicationProvider, ({ value }) => void check(value?.status), { immediately: true });
  return null;
}
