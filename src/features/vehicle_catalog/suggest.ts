import { fold } from '~/core/utils/fold';

const MOST = 60;

/** The candidates that match what was typed so far, those that begin with it first. */
export function suggest(candidates: readonly string[], query: string): string[] {
  const typed = fold(query);
  if (!typed) return candidates.slice(0, MOST);
  const places = candidates.map((name) => ({ name, at: fold(name).indexOf(typed) }));
  const matches = [...places.filter(({ at }) => at === 0), ...places.filter(({ at }) => at > 0)];
  const [first] = matches;
  if (matches.length === 1 && first && fold(first.name) === typed) return [];
  return matches.slice(0, MOST).map(({ name }) => name);
}
