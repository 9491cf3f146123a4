/** Has a list show a record as it stands now. */
export const withRecord =
  <T extends { readonly id: string }>(record: T) =>
  (records: readonly T[]): T[] =>
    records.map((other) => (other.id === record.id ? record : other));
