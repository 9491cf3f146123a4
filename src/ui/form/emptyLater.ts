import { TextController } from './TextController';

/** What is chosen, how to choose something else, and what stands there at first. */
type Choice<T> = readonly [chosen: T, choose: (next: (latest: T) => T) => void, usual?: T];

/**
 * Puts fields and choices back to how they began, once what is in them now has been saved. Those in which somebody has
 * gone on meanwhile stay.
 */
export function emptyLater<T extends readonly unknown[]>(
  ...entered: { readonly [i in keyof T]: TextController | Choice<T[i]> }
): () => void {
  const emptied = entered.map((one) => (one instanceof TextController ? emptyText(one) : forgetChoice(one)));
  return () => {
    for (const empty of emptied) empty();
  };
}

function emptyText(field: TextController) {
  const { text: saved } = field;
  return () => {
    if (field.text !== saved) return;
    field.text = field.initial;
    field.before = undefined;
  };
}

const forgetChoice =
  <T>([saved, choose, usual]: Choice<T>) =>
  () =>
    choose((latest) => (latest === saved ? (usual as T) : latest));
