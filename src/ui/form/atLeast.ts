/** Checks that a text has so many characters; blanks around it do not count. */
export const atLeast =
  (length: number, error: string) =>
  (text: string): string | undefined =>
    text.trim().length < length ? error : undefined;
