import { use } from 'react';
import { StackItemContext } from '~/core/router/AppContext';
import { FormContext } from './Form';
import { useEntry } from './useEntry';

/**
 * For a control that something is chosen with. In a form, a sheet or a dialog a choice is kept like words; elsewhere,
 * as in the settings, it takes effect at once. Returns how to change it.
 */
export function useChoice<T>(name: string | undefined, value: T, onChanged: ((value: T) => void) | undefined) {
  const isInForm = use(FormContext)?.isPassing === false;
  const isInLayer = use(StackItemContext)?.kind === 'layer';
  // Nobody would see that before a phone has ended the app. What stands in a sheet goes with it.
  if (!import.meta.env.PROD && isInForm && !isInLayer && !name) throw new Error('A choice in a form needs a name');
  const put = (chosen: T) => onChanged?.(chosen);
  const touch = useEntry({ name, read: () => value, put, counts: isInForm || isInLayer });
  return (chosen: T) => {
    touch();
    put(chosen);
  };
}
