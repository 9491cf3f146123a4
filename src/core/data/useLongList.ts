import { useDeferredValue } from 'react';
import { type AsyncValue, type FutureProvider, useWatch } from '../container';

/**
 * What a list that grows with the workshop holds, to be drawn in pieces. Its beginning stands for it until the rest has
 * been read: `isWhole` tells whether nothing more comes, and so whether an empty list means "none".
 */
export function useLongList<T>(source: FutureProvider<T>): AsyncValue<T> & { readonly isWhole: boolean } {
  const known = useDeferredValue(useWatch(source));
  return known.hasValue ? { ...known, isWhole: true } : { ...known, value: known.beginning, isWhole: false };
}
