import { lowerTurkish } from '~/core/utils/turkish';

/** One form for what is typed and for what is searched, however either is written. */
export function settingsSearchNormalize(text: string): string {
  return lowerTurkish(text).replace(/\s+/g, ' ').trim();
}

/** Whether every word of the normalised query stands somewhere in the text, in any order. */
export function settingsSearchMatches(query: string, text: string): boolean {
  const searched = settingsSearchNormalize(text);
  return query.split(' ').every((word) => searched.includes(word));
}
