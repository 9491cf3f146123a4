/** A text that two values share exactly when their content is equal. */
export function keyOf(value: unknown): string {
  // The text "-" becomes `string:"-"`, so it can't be taken for a missing value.
  if (value === undefined || value === null) return '-';
  if (Array.isArray(value)) return `[${value.map(keyOf).join()}]`;
  if (typeof value !== 'object') return `${typeof value}:${JSON.stringify(value)}`;
  if (Object.getPrototypeOf(value) !== Object.prototype) {
    const text = String(value);
    if (text.startsWith('[object')) throw new Error(`A ${value.constructor.name} cannot be part of a key`);
    return `${value.constructor.name}:${text}`;
  }
  // A field without a value counts as absent: { a: 1, b: null } gives the key of { a: 1 }. In an
  // array it keeps its place, so [1, null] differs from [1].
  const entries = Object.entries(value).filter(([, part]) => part !== undefined && part !== null);
  return `{${entries
    .map(([name, part]) => `${JSON.stringify(name)}:${keyOf(part)}`)
    .sort()
    .join()}}`;
}
