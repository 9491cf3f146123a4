/** For a select field, from a table of keys and their words. */
export const itemsOf = (labels: Readonly<Record<string, string>>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));
