import { useState } from 'react';
import { useEntry } from './useEntry';

/**
 * `useState` for what is put together by taps, such as a week's hours or a document: it counts as entered like the
 * words in a text field. It holds plain values, days and files. Without a `name` it is not written down. Where a page
 * has several forms, `form` is the one with which it is saved. The last of the result is for the app itself, such as to
 * begin anew.
 */
export function useEntered<T>(name: string | undefined, initial: T | (() => T), form?: object) {
  const [value, setValue] = useState(initial);
  const touch = useEntry({ name, form, read: () => value, put: setValue });
  const enter = (next: T | ((latest: T) => T)) => {
    touch();
    setValue(next);
  };
  return [value, enter, setValue] as const;
}
