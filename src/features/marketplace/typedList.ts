import { keyOf } from '~/core/container/keyOf';
import type { TextController } from '~/ui/form/TextController';

type Mark = ',' | '\n';

/** The entries of a list that is typed into one field. */
export const partsOf = (typed: string, mark: Mark): readonly string[] =>
  typed
    .split(mark)
    .map((part) => part.trim())
    .filter(Boolean);

/** Changes such a list. Where that makes no difference, the text stays as it was typed. */
export function changeParts(
  field: TextController,
  mark: Mark,
  change: (parts: readonly string[]) => readonly string[],
): void {
  const parts = partsOf(field.text, mark);
  const changed = change(parts);
  if (keyOf(changed) !== keyOf(parts)) field.text = changed.join(mark === ',' ? ', ' : mark);
}
