const LETTERS_AND_DIGITS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';

/** `size` characters of the alphabet, each as likely as any other, which nobody can guess. */
export function randomText(size: number, alphabet = LETTERS_AND_DIGITS): string {
  // What lies above the largest multiple in a byte would favour the first characters.
  const fair = 256 - (256 % alphabet.length);
  let text = '';
  while (text.length < size) {
    const bytes = crypto.getRandomValues(new Uint8Array(size));
    for (const byte of bytes) if (byte < fair && text.length < size) text += alphabet[byte % alphabet.length];
  }
  return text;
}
