// What browsers have and Node.js lacks.
import 'temporal-polyfill/global';

globalThis.reportError ??= (error) =>
  queueMicrotask(() => {
    throw error;
  });

// Node.js has it from version 21 on.
Map.groupBy ??= <K, T>(items: Iterable<T>, keyOf: (item: T, index: number) => K) => {
  const groups = new Map<K, T[]>();
  let index = 0;
  for (const item of items) {
    const key = keyOf(item, index++);
    if (!groups.get(key)?.push(item)) groups.set(key, [item]);
  }
  return groups;
};
