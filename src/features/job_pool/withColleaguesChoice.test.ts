import { expect, test } from 'vitest';
import { withColleaguesChoice } from './withColleaguesChoice';

test.each([
  [['Şile', 'Tuzla'], ['Tuzla'], ['Tuzla'], ['Şile', 'Tuzla']],
  [[], ['Tuzla'], ['Tuzla'], []],
  [
    ['Tuzla', 'Fatih'],
    ['Tuzla', 'Şile'],
    ['Şile', 'Pendik'],
    ['Fatih', 'Pendik'],
  ],
])('%j chosen over %j, which is %j by now: %j', (chosen, opened, now, expected) => {
  expect(withColleaguesChoice(chosen, opened, now)).toEqual(expected);
});
