import { isValidElement, type ReactNode } from 'react';
import { keyOf } from '../container/keyOf';

/** Whether both are the same screen about the same thing: by its key, else by what it is given. */
export function isSamePage(one: ReactNode, other: ReactNode): boolean {
  if (!isValidElement<object>(one) || !isValidElement<object>(other)) return one === other;
  if (one.type !== other.type || one.key !== other.key) return false;
  return one.key !== null || subjectOf(one.props) === subjectOf(other.props);
}

/** A record counts by its id, as it may have been changed meanwhile; what has no content to compare equals nothing. */
function subjectOf(props: object): string | symbol {
  const idOf = (value: unknown) => (typeof value === 'object' && value && 'id' in value ? value.id : value);
  try {
    return keyOf(Object.entries(props).map(([name, value]) => [name, idOf(value)]));
  } catch {
    return Symbol();
  }
}
