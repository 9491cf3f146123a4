/*
 * Checks what `filledAnswers` returns or refuses, with answers typed into fresh controllers.
 */
import { expect, test } from 'vitest';
import { filledAnswers, noAnswers } from './checklistAnswers';

const question = (label: string, isRequired = false) => ({ label, isRequired, fieldType: 'text', options: [] });

// The first row is typed out of order: the result follows the template, drops "Başka", which no
// question asks for, and keeps "0" as an answer. In the second, blanks alone do not satisfy a
// required question.
test.each<[Record<string, string>, unknown]>([
  [{ Yakıt: ' Dolu ', Km: '0', Başka: 'x' }, ['Km: 0', 'Yakıt: Dolu']],
  [{ Km: '  ', Yakıt: 'Dolu' }, "'Km' alanı zorunlu."],
  [{}, "'Km' alanı zorunlu."],
])('%j is sent as %j', (typed, expected) => {
  const answers = noAnswers();
  for (const [label, text] of Object.entries(typed)) answers(label).text = text;
  const template = { id: '1', name: '', items: [question('Eşya'), question('Km', true), question('Yakıt', true)] };
  // A function, so that `toThrow` can make the call itself and catch the error.
  const read = () => filledAnswers(template, answers).map(({ label, value }) => `${label}: ${value}`);
  if (typeof expected === 'string') expect(read).toThrow(expected);
  else expect(read()).toEqual(expected);
});

test('a checklist without any answer is none', () => {
  const template = { id: '1', name: '', items: [question('Eşya')] };
  // Without a template there are no questions, which ends in the same message as leaving an
  // optional one open.
  for (const chosen of [template, undefined]) {
    expect(() => filledAnswers(chosen, noAnswers())).toThrow('En az bir kabul cevabı girin.');
  }
});
