import { FormatError } from '~/core/utils/errors';

/** A good reply that holds nothing proves nothing: `isDone` sees whether the server has what was sent. */
export async function checkEmpty(reply: unknown, isDone: () => Promise<unknown>): Promise<void> {
  if (!reply && !(await isDone())) throw new FormatError('the server lacks what it has accepted');
}
