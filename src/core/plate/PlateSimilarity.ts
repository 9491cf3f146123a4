import { PlateFormatter } from './PlateFormatter';

const SHORTEST = 4;

/** Whether two neighbours have changed places, as they do under a fast thumb. */
const areSwapped = (a: string, b: string): boolean =>
  Array.from(a, (_, i) => a.slice(0, i) + a.charAt(i + 1) + a.charAt(i) + a.slice(i + 2)).includes(b);

/** Finds registered plates that differ from a read one by a single character: most likely they are the same vehicle. */
export const PlateSimilarity = {
  /** None when the plate itself is registered. */
  closeMatches(read: string, registered: Iterable<string>): string[] {
    const plate = PlateFormatter.normalize(read);
    const others = new Set(Array.from(registered, PlateFormatter.normalize));
    if (plate.length < SHORTEST || others.has(plate)) return [];
    return [...others].filter((other) => PlateSimilarity.withinOneEdit(plate, other));
  },

  /** Whether one character at most is another, or missing from the shorter. */
  withinOneEdit(a: string, b: string): boolean {
    const [shorter, longer] = a.length <= b.length ? [a, b] : [b, a];
    let same = 0;
    while (same < shorter.length && shorter[same] === longer[same]) same++;
    const rest = shorter.slice(shorter.length === longer.length ? same + 1 : same);
    return longer.length - shorter.length <= 1 && rest === longer.slice(same + 1);
  },

  /** Whether these are of two vehicles: somebody who corrects a plate completes it, or puts a slip of the thumb right. */
  areApart(a: string, b: string): boolean {
    const [one, other] = [PlateFormatter.normalize(a), PlateFormatter.normalize(b)];
    if (one.startsWith(other) || other.startsWith(one)) return false;
    return !PlateSimilarity.withinOneEdit(one, other) && !areSwapped(one, other);
  },

  /** What to search the vehicles for: a plate with one wrong character still has one half right. */
  searchKeys(read: string): string[] {
    const plate = PlateFormatter.normalize(read);
    if (plate.length < SHORTEST) return [];
    const half = Math.floor(plate.length / 2);
    return [...new Set([plate.slice(0, half), plate.slice(-half)])];
  },
};
