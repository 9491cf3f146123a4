import { isObject, onlyText } from '../utils/json';

/** New legal texts have to be accepted before anything else works. */
export const needsLegal = (status: number | undefined, code: unknown): boolean =>
  status === 428 || code === 'legal_acceptance_required';

/** Names of legal texts, be they sent as they are or as objects. */
export function keysOf(list: unknown): string[] {
  if (!Array.isArray(list)) return [];
  return list.flatMap((item) => onlyText(isObject(item) ? item.key : item) ?? []);
}
