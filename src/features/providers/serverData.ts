import { type Container, type FutureProvider, family, futureProvider, type Provider, type Ref } from '~/core/container';
import { absencesProvider, dataVersionProvider } from '~/core/data/dataVersion';
import { isAgainstRules } from '~/core/network/HttpError';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { requireBusinessId } from './requireBusinessId';

/** Takes the first part of a long list, for pages that needn't wait for the rest: see `useLongList`. */
type Begin<T> = (beginning: T) => void;

const beginning =
  <T>(ref: Ref, provider: FutureProvider<T>): Begin<T> =>
  (first) => {
    if (ref.mounted) ref.container.begin(provider, first);
  };

/** What the server tells whoever asks, with or without a workshop. Loads anew after every write. */
export function openData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, begin: Begin<NoInfer<T>>) => Promise<T>,
  known?: (container: Container) => T | undefined,
): FutureProvider<T> {
  const data: FutureProvider<T> = futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      return load(ref.watch(repository), beginning(ref, data));
    },
    { name, known },
  );
  return data;
}

/** What the server tells whoever asks of one record, by its id. */
export function recordData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, id: string) => Promise<T>,
): (id: string) => FutureProvider<T> {
  return family((id: string) => openData(name, repository, (source) => load(source, id)));
}

/** One record that is in lists as well, by its id. What those hold of it is shown until it has come. */
export function listedRecord<R, T extends { readonly id: string }>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, id: string) => Promise<T | undefined>,
  lists: () => readonly FutureProvider<readonly T[]>[],
): (id: string) => FutureProvider<T | undefined> {
  return family((id: string) => {
    const known = (container: Container) =>
      lists()
        .map((list) => container.known(list)?.find((record) => record.id === id))
        .find((record) => record !== undefined);
    return openData(name, repository, (source) => load(source, id), known);
  });
}

/** Loads anew whenever something changes that `follow` watches. */
const followed =
  (follow: (ref: Ref) => void) =>
  <R, T>(name: string, repository: Provider<R>, load: (repository: R) => Promise<T>): FutureProvider<T> =>
    futureProvider(
      (ref) => {
        follow(ref);
        return load(ref.watch(repository));
      },
      { name },
    );

/** What the server tells each workshop in its own way. Asked also without one. */
export const ownData = followed((ref) => {
  ref.watch(dataVersionProvider);
  ref.watch(currentBusinessProvider);
});

/** What the server tells each workshop of one record in its own way, by its id. */
export function ownRecord<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, id: string) => Promise<T>,
): (id: string) => FutureProvider<T> {
  return family((id: string) => ownData(name, repository, (source) => load(source, id)));
}

/**
 * What changes on its own pages only, which invalidate it: no other write has it load anew. A colleague may have
 * changed it during an absence.
 */
export const ownPagesData = followed((ref) => {
  ref.watch(absencesProvider);
  ref.watch(currentBusinessProvider, (business) => business?.id);
});

/**
 * What the server knows of the signed-in workshop; without one, `none` and no request. Loads anew after every write.
 */
export function workshopData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, businessId: string, begin: Begin<NoInfer<T>>) => Promise<T>,
  none: NoInfer<T>,
): FutureProvider<T> {
  const data: FutureProvider<T> = futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      const businessId = requireBusinessId(ref);
      return businessId ? load(ref.watch(repository), businessId, beginning(ref, data)) : none;
    },
    { name },
  );
  return data;
}

/** For what some members may not see: a refusal by the workshop's rules is none, any other failure stays one. */
export async function noneIfRefused<T>(answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    if (isAgainstRules(error)) return undefined;
    throw error;
  }
}
