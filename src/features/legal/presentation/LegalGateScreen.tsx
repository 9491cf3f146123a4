import { useWatch } from '~/core/container';
import { legalGateProvider } from '../legalGateProvider';
import { LegalGateBody } from './LegalGateBody';

/** Holds a member back from the workshop until the gate is clear; then the router's guard moves on. */
export function LegalGateScreen() {
  return <LegalGateBody gate={useWatch(legalGateProvider)} />;
}
