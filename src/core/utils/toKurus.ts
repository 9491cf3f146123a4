/**
 * Halves go away from zero. 15 digits undo what binary fractions add: 1.005 × 100 is 100.49999999999999. To write them
 * out takes long, and only near a half do they tell anything.
 */
export function toKurus(lira: number): number {
  const raw = Math.abs(lira) * 100;
  const nearest = Math.round(raw);
  const kurus = Math.abs(raw - nearest) < 0.4 ? nearest : Math.round(Number(raw.toPrecision(15)));
  return lira < 0 && kurus > 0 ? -kurus : kurus;
}
