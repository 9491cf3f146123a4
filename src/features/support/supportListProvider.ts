/*
 * Provides what the support repository's `list()` returns, through the shared `ownPagesData`
 * helper.
 */
import { supportRepositoryProvider } from '~/data/providers/supportRepositoryProvider';
import { ownPagesData } from '~/features/providers/serverData';

export const supportListProvider = ownPagesData('supportList', supportRepositoryProvider, (support) => support.list());
