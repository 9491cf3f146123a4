import { useEffect } from 'react';
import { useController } from '../container';
import { scrubSensitiveText } from '../monitoring/scrubSensitive';
import { afterFrame } from '../utils/afterFrame';
import { useRouter } from './AppContext';

/**
 * Draws nothing. Gives the window the title of the page that is open. The browser remembers titles for whoever comes
 * next: a vehicle stands there without its plate.
 */
export function WindowTitle() {
  const page = useController(useRouter().stack).findLast(({ kind }) => kind === 'page')!;
  const title = useController(page.title) || 'Ravelo';
  useEffect(() => {
    afterFrame(() => {
      document.title = scrubSensitiveText(title).replaceAll('[plaka]', 'Araç');
    });
  }, [title]);
  return null;
}
