/** The way of a part into the vehicle. */
const WAY = ['requested', 'ordered', 'at_supplier', 'shipping', 'arrived', 'installed'];

/** None for a part that has arrived there, or has left the way. */
export function nextPartStatus(status: string): string | undefined {
  const place = WAY.indexOf(status);
  return place < 0 ? undefined : WAY[place + 1];
}
