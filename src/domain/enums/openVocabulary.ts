/** Labels for states that the server may add to at any time: one without a label shows as it came. */
export function openVocabulary(labels: Readonly<Record<string, string>>): (state: string) => string {
  const known = new Map(Object.entries(labels));
  return (state) => known.get(state) ?? state;
}
