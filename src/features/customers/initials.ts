/** The letter that a name stands under in the register; "#" for whatever begins with no Turkish letter. */
export function initialLetter(name: string): string {
  const first = name.trim().charAt(0);
  const letter = first === 'i' ? 'İ' : first.toUpperCase();
  return /^[A-ZÇĞİÖŞÜ]$/.test(letter) ? letter : '#';
}

/** "AK" for "Ayşe Nur Kaya". */
export function initials(name: string): string {
  const [first = '', ...others] = name.split(/\s+/).filter(Boolean);
  const letters = [first, others.at(-1) ?? ''].map((word) => [...word][0]);
  return letters.join('').toUpperCase() || '?';
}
