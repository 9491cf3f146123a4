/** A recognised character of a plate. */
export interface Mark {
  /** As recognised, then what else it may be, the likeliest first. */
  readonly characters: string;
  /** What stands between it and the one before: nothing, a blank, or a hyphen for anything else. */
  readonly gap: '' | ' ' | '-';
}

/**
 * How other countries write plates that can't be Turkish ones: "A" is a letter, "9" a digit. In the gap is a coat of
 * arms, a sticker or a seal.
 */
const FORMS = [
  // Slovakia, France, Italy, Georgia, Albania, Serbia
  'AA 999AA',
  // Ukraine, Bulgaria, North Macedonia
  'AA 9999AA',
  'A 9999AA',
  // Romania, United Kingdom
  'AA 99AAA',
  'A 999AAA',
  // Russia
  'A 999AA99',
  'A 999AA999',
  // Poland, Norway
  'AA 99999',
  // Czechia
  '9A9 9999',
];
const LETTER = /[A-Z]/;

/**
 * The plate as one of these countries writes it. The band at its left, and what is in the gap, are easily taken for a
 * character.
 */
export function inForeignForm(marks: readonly Mark[]): string | undefined {
  return (
    spell(() => marks) ??
    spell(() => marks.slice(1)) ??
    spell((form) => {
      const gap = form.indexOf(' ');
      return marks.map((mark, i) => (i === gap + 1 ? { ...mark, gap: '-' as const } : mark)).toSpliced(gap, 1);
    })
  );
}

/** With at most one character changed, and with none if there is such a form. */
function spell(marksFor: (form: string) => readonly Mark[]): string | undefined {
  const spellings = FORMS.flatMap((form) => spellingIn(form, marksFor(form)) ?? []);
  return spellings.sort((a, b) => a.changes - b.changes).find(({ changes }) => changes <= 1)?.text;
}

function spellingIn(form: string, marks: readonly Mark[]) {
  const places = form.replace(' ', '');
  if (marks.length !== places.length) return undefined;
  let text = '';
  let changes = 0;
  for (const [i, { characters, gap }] of marks.entries()) {
    const fitting = Array.from(characters).find((character) => LETTER.test(character) === (places[i] === 'A'));
    const isMisplaced = gap === '-' && i > 0 && form[i] !== ' ';
    if (!fitting || isMisplaced) return undefined;
    text += i > 0 ? gap + fitting : fitting;
    if (fitting !== characters[0]) changes++;
  }
  return { text, changes };
}
