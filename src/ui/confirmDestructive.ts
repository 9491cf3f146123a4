import type { AppContext } from '~/core/router/AppContext';
import { askToConfirm, type Question } from './askToConfirm';

/** Asks before something is lost for good. */
export const confirmDestructive = (
  context: Pick<AppContext, 'router'>,
  question: Pick<Question, 'title' | 'message' | 'label' | 'dataKey'>,
): Promise<boolean> =>
  askToConfirm(context, {
    dataKey: 'confirm-destructive',
    cancelKey: 'confirm-cancel',
    isDestructive: true,
    ...question,
  });
