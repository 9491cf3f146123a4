/** One letter finds half the workshop; one digit may be the number of an order. */
export function isSearchableQuery(text: string): boolean {
  const query = text.trim();
  return [...query].length > 1 || /^\d$/.test(query);
}
