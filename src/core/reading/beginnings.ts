/** Where the parts of a picture begin, across or down, when each has so much in common with the next one or more. */
export function beginnings(length: number, part: number, common: number): number[] {
  if (length <= part) return [0];
  const steps = Math.ceil((length - part) / (part - common));
  return Array.from({ length: steps + 1 }, (_, i) => Math.round((i * (length - part)) / steps));
}
