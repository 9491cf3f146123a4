const letters = new Intl.Segmenter('tr', { granularity: 'grapheme' });

const firstLetter = (word: string) => letters.segment(word).containing(0)?.segment ?? '';

/** What stands on the plate of a workshop without a picture: "İU" for "ismail usta". */
export function plateInitials(name: string): string {
  const [first = '', second = ''] = name.trim().split(/\s+/).map(firstLetter);
  return `${first}${second}`.replaceAll('i', 'İ').toUpperCase() || 'RN';
}
