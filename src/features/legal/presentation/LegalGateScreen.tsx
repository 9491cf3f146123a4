import { useWatch } from '~/core/container';
import { useAppContext, useBackGuard } from '~/core/router';
import { switchToCustomer } from '~/features/customer_app/app_mode/switchToCustomer';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { legalGateProvider } from '../legalGateProvider';
import { LegalGateBody } from './LegalGateBody';

/** Holds a member back from the workshop until the gate is clear; then the router's guard moves on. */
export function LegalGateScreen() {
  useWayBack();
  return <LegalGateBody gate={useWatch(legalGateProvider)} />;
}

/**
 * Who has come over from the vehicle owners' side goes back there, unless the gate has interrupted work on this one.
 */
function useWayBack(): void {
  const context = useAppContext();
  const { place } = context;
  const isOwner = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  const interrupts = place?.kind === 'page' && place.interruption !== undefined;
  useBackGuard(!isOwner || interrupts, () => void switchToCustomer(context));
}
