/** The changes that carry a value: a changed copy keeps what it is given no value for, `clearable` fields aside. */
export function given<T extends object>(changes: T, clearable: readonly (keyof T)[] = []): T {
  const kept = Object.entries(changes).filter(
    ([name, value]) => value !== undefined || clearable.includes(name as keyof T),
  );
  return Object.fromEntries(kept) as T;
}
