/*
 * Decides whether a form answer of unknown shape still counts as unanswered, by a test that
 * depends on its type.
 */
import { isObject, onlyFilledText } from '~/core/utils/json';

export const isNothing = (value: unknown): boolean => value === undefined || value === null || value === '';

/** Whether a field still waits for its answer. "No" is one. */
export function isEmptyValue(answer: unknown): boolean {
  if (typeof answer === 'string') return answer.trim() === '';
  if (Array.isArray(answer)) return answer.length === 0;
  if (!isObject(answer)) return isNothing(answer);
  const isFromCatalog = 'text' in answer || 'catalog_item_id' in answer;
  // The text counts only when the id is null or missing.
  if (isFromCatalog) return (answer.catalog_item_id ?? onlyFilledText(answer.text)) === undefined;
  // Without fields an object is empty too, while 0 and false count as answers.
  return Object.values(answer).every(isNothing);
}
