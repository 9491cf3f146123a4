import { useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router/AppContext';
import { Saver } from './Saver';

/**
 * How every form and button writes: once, however fast somebody taps; with whatever shows the data loading anew, even
 * when the page has gone meanwhile; and with words for the outcome, as long as there is a page to say them on.
 */
export function useSave() {
  const context = useAppContext();
  const [saver] = useState(() => new Saver(context));
  return { saving: useController(saver), save: saver.save };
}
