import { use } from 'react';
import { useController } from '../container';
import { StackItemContext, useRouter } from './AppContext';

/** Whether another page lies over the one that the component stands in; neither yes nor no once that one has ended. */
export function useIsCovered(): boolean | undefined {
  const page = use(StackItemContext);
  const stack = useController(useRouter().stack);
  const place = stack.findIndex(({ id }) => id === page?.id);
  return place < 0 ? undefined : stack.slice(place + 1).some(({ kind }) => kind === 'page');
}
