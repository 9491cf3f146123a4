const LETTERS = 'abcdefghijklmnopqrstuvwxyz0123456789';
const LENGTH = 28;
/** The bytes above would make the first letters likelier than the others. */
const FAIR = 256 - (256 % LETTERS.length);

/** Tells one application from the next, however often it has to be sent. */
export function newApplicationKey(): string {
  let key = '';
  while (key.length < LENGTH) {
    const [byte = 0] = crypto.getRandomValues(new Uint8Array(1));
    if (byte < FAIR) key += LETTERS[byte % LETTERS.length];
  }
  return `ba-${key}`;
}
