/*
 * Loads a legal text through the container's repository, with a separate provider for each key.
 */
import { family, futureProvider } from '~/core/container';
import { legalTextRepositoryProvider } from '~/data/providers/legalTextRepositoryProvider';

export const legalTextProvider = family((key: string) =>
  futureProvider((ref) => ref.watch(legalTextRepositoryProvider).fetch(key), { name: 'legalText' }),
);
