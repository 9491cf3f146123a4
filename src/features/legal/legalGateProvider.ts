/*
 * Shares the gate's state and its controller through the container.
 */
import { controllerProvider } from '~/core/container';
import { LegalGateController } from './LegalGateController';

export const legalGateProvider = controllerProvider((ref) => new LegalGateController(ref), { name: 'legalGate' });
