/*
 * Answers a search from two sources in parallel: the list of the province, whose names are
 * compared here after folding both sides, and the service search of the repository. The results
 * are merged by slug, and the provider is keyed by text and province.
 */
import { fold } from '~/core/utils/fold';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryRepository } from '~/domain/repositories/DirectoryRepository';
import { directoryData } from './directoryProviders';

interface Search {
  readonly q: string;
  readonly city?: string;
}

const SHORTEST_NAME = 2;

async function byName(directory: DirectoryRepository, { q, city }: Search): Promise<DirectoryBusiness[]> {
  const wanted = fold(q);
  // Measured after folding; an empty text would otherwise be contained in every name.
  if (wanted.length < SHORTEST_NAME) return [];
  const { full, basic } = await directory.list({ il: city });
  return [...full, ...basic].filter(({ name }) => fold(name).includes(wanted));
}

/**
 * By name and by service at once, the names first. It fails only when nothing was found and one of the two has failed.
 */
async function search(directory: DirectoryRepository, wanted: Search): Promise<DirectoryBusiness[]> {
  const failures: unknown[] = [];
  // Turns a failure into an empty result, since `Promise.all` would otherwise reject and lose what
  // the other found.
  const orNone = (found: Promise<DirectoryBusiness[]>) =>
    found.catch((failure) => {
      failures.push(failure);
      return [];
    });
  const found = await Promise.all([orNone(byName(directory, wanted)), orNone(directory.search(wanted.q, wanted.city))]);
  const once = new Map<string, DirectoryBusiness>();
  // The first entry for a slug wins, so a match by name keeps its place.
  for (const business of found.flat()) if (!once.has(business.slug)) once.set(business.slug, business);
  if (once.size === 0 && failures.length > 0) throw failures.at(-1);
  return [...once.values()];
}

export const directorySearchProvider = directoryData('directorySearch', search);
