import type { Day } from './Day';

/** What an errand remembers all day, as it begins when the errand first asks. */
export function perDay<T extends object>(begin: (day: Day) => T): (day: Day) => T {
  const memories = new WeakMap<Day, T>();
  return (day) => {
    const memory = memories.get(day) ?? begin(day);
    memories.set(day, memory);
    return memory;
  };
}
