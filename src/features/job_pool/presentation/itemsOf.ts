/** For a select field, from a table of keys and their words. */
export const itemsOf = (labels: Readonly<Record<string, string>>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));

/** The same with a first entry that leaves it open. */
export const optionalItemsOf = (labels: Readonly<Record<string, string>>) => [
  { value: undefined, label: 'Belirtilmedi' },
  ...itemsOf(labels),
];
