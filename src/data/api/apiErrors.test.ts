import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { StateError } from '~/core/utils/errors';
import { throwApiMessage, throwOpsError } from './apiErrors';

const reply = (status: number, body?: unknown) => new HttpError('badResponse', { status, body });

test.each([
  [429, { errors: { phone: ['Numara hatalı'] } }, /^Çok fazla deneme/],
  [422, { errors: { phone: ['Numara hatalı', 'x'] }, message: 'Hatalı' }, /^Numara hatalı$/],
  [400, { errors: { phone: 'Numara hatalı' } }, /^Numara hatalı$/],
  [422, { errors: { phone: [''] }, message: 'Hatalı' }, /^Hatalı$/],
  [422, { errors: { phone: [] }, message: '' }, /^Olmadı$/],
  [400, { message: 'SQL error' }, /^Olmadı$/],
  [502, '<html>', /^Olmadı$/],
])('a %d reply with %o tells the user the right thing', (status, body, message) => {
  expect(() => throwApiMessage(reply(status, body), 'Olmadı')).toThrow(message);
});

test('only a refusal by the rules speaks in the words of the server', () => {
  const message = 'Bu araç teslim edildi.';
  expect(() => throwOpsError(reply(403, { message }))).toThrow(new StateError(message));
  for (const error of [reply(500, { message }), reply(422, { message: 4 }), new TypeError('bug')]) {
    expect(() => throwOpsError(error)).toThrow(error);
  }
});
