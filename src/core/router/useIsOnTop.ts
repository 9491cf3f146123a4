import { use } from 'react';
import { useController } from '../container';
import { type AppContext, StackItemContext, useRouter } from './AppContext';

/** Whether nothing lies over the page, sheet or dialog that the component stands in. */
export function useIsOnTop(): boolean {
  const place = use(StackItemContext);
  return useController(useRouter().stack).at(-1)?.id === place?.id;
}

/** Whether the page is on top at this moment, for what has been waited for: whoever went on meanwhile wants something else. */
export const isOnTop = ({ router, place, mounted }: AppContext): boolean =>
  mounted && router.stack.state.at(-1)?.id === place?.id;
