import { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { PlateSuggestion } from './PlateSuggestion';

/** Finds the plates of registered vehicles that are close to this one. */
export type FindSimilarPlates = (plate: string) => Promise<readonly PlateSuggestion[]>;

/** What to offer beside a plate that was read, and beside those to choose from. A search that fails finds nothing. */
export async function suggestionsFor(result: PlateScanResult, find: FindSimilarPlates): Promise<PlateSuggestion[]> {
  const plates = new Set([PlateScanResult.normalized(result), ...result.candidates.map(({ plate }) => plate)]);
  const found = await Promise.all(Array.from(plates, (plate) => find(plate).catch(() => [])));
  const suggestions = new Map<string, PlateSuggestion>();
  for (const suggestion of found.flat()) {
    if (!suggestions.has(suggestion.plate)) suggestions.set(suggestion.plate, suggestion);
  }
  return [...suggestions.values()];
}
