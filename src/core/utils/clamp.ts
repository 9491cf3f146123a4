/** The value, or the nearer end where it lies outside. Of ends that cross, the lower one counts. */
export const clamp = (value: number, least: number, most: number): number => Math.max(least, Math.min(value, most));
