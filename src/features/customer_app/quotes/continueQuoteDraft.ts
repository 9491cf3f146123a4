import type { AppContext } from '~/core/router';
import { quoteDraftPath } from './quotePaths';

/** Says of a draft's page that whoever has opened it goes on from there. After a reload, nobody does. */
export const AWAITED = Symbol('awaited');

/** Opens a draft in the form it was written in. Comes back with the request's id once that has been published. */
export const continueQuoteDraft = ({ router }: AppContext, draftId: number): Promise<number | undefined> =>
  router.push<number>(quoteDraftPath(draftId), { extra: AWAITED });
