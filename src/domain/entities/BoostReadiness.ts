/*
 * Reads what a page still lacks before it can be advertised, and decides whether that blocks the
 * ad.
 */
import { isObject, listOf, onlyFlag, onlyObject, text } from '~/core/utils/json';

/** One thing that a page needs before it can be advertised. */
export interface BoostReadinessItem {
  readonly key: string;
  readonly label: string;
  readonly action: string;
}

export interface BoostReadiness {
  readonly ready: boolean;
  readonly missing: readonly BoostReadinessItem[];
  readonly suggestions: readonly BoostReadinessItem[];
}

const items = (value: unknown): BoostReadinessItem[] =>
  listOf(value, (element) => {
    const json = onlyObject(element);
    const key = text(json?.key);
    // An entry without a key is left out.
    return key ? { key, label: text(json?.label), action: text(json?.action) } : undefined;
  });

export const BoostReadiness = {
  fromJson(value: unknown): BoostReadiness {
    // No readiness object counts as ready, so nothing is held up.
    if (!isObject(value)) return { ready: true, missing: [], suggestions: [] };
    const missing = items(value.missing);
    // Without an explicit flag, an empty list of missing things means ready.
    return { ready: onlyFlag(value.ready) ?? missing.length === 0, missing, suggestions: items(value.suggestions) };
  },

  // Not being ready blocks only if something missing can be named.
  blocked: ({ ready, missing }: BoostReadiness): boolean => !ready && missing.length > 0,
};
