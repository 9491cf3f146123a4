import type { AppContext } from '~/core/router';
import { NEW_QUOTE_PATH } from './quotePaths';

/** Opens a draft in the form it was written in. Comes back with the request's id once that has been published. */
export const continueQuoteDraft = ({ router }: AppContext, draftId: number): Promise<number | undefined> =>
  router.push<number>(NEW_QUOTE_PATH, { extra: { draftId } });
