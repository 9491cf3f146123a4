/**
 * As people see it: with its accents, or all that an emoji is made of. `Intl.Segmenter` takes a slow phone 80 ms to
 * make.
 */
const FIRST_LETTER = /^(?:\p{RI}{2}|.(?:\u200d.|\p{M}|\p{EMod})*)/u;

const firstLetter = (word: string) => FIRST_LETTER.exec(word)?.[0] ?? '';

/** What stands on the plate of a workshop without a picture: "İU" for "ismail usta". */
export function plateInitials(name: string): string {
  const [first = '', second = ''] = name.trim().split(/\s+/).map(firstLetter);
  return `${first}${second}`.replaceAll('i', 'İ').toUpperCase() || 'RN';
}
