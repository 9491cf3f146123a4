import type { TextController } from './TextController';

/** Empties the fields once what is in them now has been saved. Those in which somebody has typed on meanwhile stay. */
export function emptyLater(...fields: readonly TextController[]): () => void {
  const saved = fields.map(({ text }) => text);
  return () => {
    for (const [i, field] of fields.entries()) {
      if (field.text !== saved[i]) continue;
      field.text = field.initial;
      field.before = undefined;
    }
  };
}
