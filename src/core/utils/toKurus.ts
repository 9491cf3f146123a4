/** Halves go away from zero. 15 digits undo what binary fractions add: 1.005 × 100 is 100.49999999999999. */
export function toKurus(lira: number): number {
  const kurus = Math.round(Number((Math.abs(lira) * 100).toPrecision(15)));
  return lira < 0 && kurus > 0 ? -kurus : kurus;
}
