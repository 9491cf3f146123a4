import { useWatch } from '~/core/container';
import { customerSessionProvider } from './customerSessionProvider';

/** Whether new terms have to be accepted before anything else of the account works. */
export const useHasNewTerms = (): boolean => useWatch(customerSessionProvider, ({ legalPending }) => legalPending);
