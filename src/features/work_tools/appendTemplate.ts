/** What stands in a field once a ready answer was added to it. */
export function appendTemplate(current: string, added: string): string {
  const kept = current.trimEnd();
  return kept ? `${kept}\n${added}` : added;
}
