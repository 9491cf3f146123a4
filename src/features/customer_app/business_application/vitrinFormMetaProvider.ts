/*
 * Exposes the answer of the repository's `meta()` as a future provider that watches the
 * repository.
 */
import { futureProvider } from '~/core/container';
import { accountVitrinRepositoryProvider } from '~/data/providers/accountVitrinRepositoryProvider';

export const vitrinFormMetaProvider = futureProvider((ref) => ref.watch(accountVitrinRepositoryProvider).meta(), {
  name: 'vitrinFormMeta',
});
