/*
 * Checks which words a user gets to see for a failed request. `throwApiMessage` is tried with
 * replies about accounts, `throwOpsError` with refusals by the workshop's rules, whose result goes
 * on through `errorText` as it would on a screen.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { StateError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { throwApiMessage, throwOpsError } from './apiErrors';

const reply = (status: number, body?: unknown) => new HttpError('badResponse', { status, body });

// A 429 ignores the body. Otherwise the first readable text wins: the field's, then the summary,
// then the fallback 'Olmadı'. The summary only counts for a 422, so the 400 with a message alone
// ends in the fallback.
test.each([
  [429, { errors: { phone: ['Numara hatalı'] } }, /^Çok fazla deneme/],
  [422, { errors: { phone: ['Numara hatalı', 'x'] }, message: 'Hatalı' }, /^Numara hatalı$/],
  [400, { errors: { phone: 'Numara hatalı' } }, /^Numara hatalı$/],
  [422, { errors: { phone: [''] }, message: 'Hatalı' }, /^Hatalı$/],
  [422, { errors: { phone: ['SQLSTATE[23000]'] }, message: 'Hatalı' }, /^Hatalı$/],
  [422, { errors: { phone: [] }, message: '' }, /^Olmadı$/],
  [422, { message: 'The given data was invalid.' }, /^Olmadı$/],
  [400, { message: 'SQL error' }, /^Olmadı$/],
  [502, '<html>', /^Olmadı$/],
])('a %d reply with %o tells the user the right thing', (status, body, message) => {
  expect(() => throwApiMessage(reply(status, body), 'Olmadı')).toThrow(message);
});

const closed = 'Bu araç teslim edildi.';
const year = 'Yıl alanı bir tam sayı olmalıdır.';
const technical = 'The given data was invalid.';

// The type shows who found the words: a `StateError` carries the server's own sentence, anything
// else is the untouched error, worded by `errorText`. The 500 holds a readable sentence too, but
// is no refusal by the rules, so it stays hidden.
test.each<[string, Error, unknown, string]>([
  ['a sentence of its own', reply(403, { message: closed }), StateError, closed],
  ['a refused field', reply(422, { message: technical, errors: { year: [year] } }), StateError, year],
  ['a sentence with a code', reply(422, { message: closed, code: 'order_closed' }), StateError, closed],
  ['words for programmers', reply(403, { message: 'Server Error' }), HttpError, 'Bu işlem için yetkiniz yok. İşletme'],
  ['no words', reply(403, { message: ' ' }), HttpError, 'Bu işlem için yetkiniz yok. İşletme'],
  ['a broken server', reply(500, { message: closed }), HttpError, 'Sunucuda geçici bir hata var.'],
  ['a fault of the app', new TypeError('bug'), TypeError, 'İşlem tamamlanamadı (uygulama hatası).'],
])('%s reaches the user in the right words', (_, error, type, words) => {
  let thrown: unknown;
  try {
    throwOpsError(error);
  } catch (caught) {
    thrown = caught;
  }
  expect(thrown).toBeInstanceOf(type);
  expect(errorText(thrown)).toContain(words);
});
