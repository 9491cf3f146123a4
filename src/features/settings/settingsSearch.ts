import { searchForm } from '~/core/utils/searchForm';

export const settingsSearchNormalize = searchForm;

/** Whether every word of the normalised query stands somewhere in the text, in any order. */
export function settingsSearchMatches(query: string, text: string): boolean {
  const searched = settingsSearchNormalize(text);
  return query.split(' ').every((word) => searched.includes(word));
}
