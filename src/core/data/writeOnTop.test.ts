import { expect, test } from 'vitest';
import { HttpError } from '../network/HttpError';
import { FormatError } from '../utils/errors';
import { writeOnTop } from './writeOnTop';

/** A server that notes what it is sent, if it arrives, and answers with a failure. */
function save(failure: Error, { arrives }: { arrives: boolean }) {
  const log: string[] = [];
  let isStored = false;
  const look = async () => {
    log.push('looked');
    return isStored;
  };
  const send = async (): Promise<string> => {
    log.push('sent');
    isStored = arrives;
    throw failure;
  };
  const outcome = writeOnTop<boolean, string>(look, (isThere) => (isThere ? 'done' : send)).catch((error) => error);
  return outcome.then((told) => ({ told, log }));
}

test.each([
  ['a time-out', new HttpError('receiveTimeout')],
  ['a gateway that gives up', new HttpError('badResponse', { status: 502 })],
  ['a page in place of an answer', new FormatError('a page in place of JSON')],
])('%s says nothing: one more look decides, and nothing is sent twice', async (_, failure) => {
  const log = ['looked', 'sent', 'looked'];
  expect(await save(failure, { arrives: true })).toEqual({ told: 'done', log });
  expect(await save(failure, { arrives: false })).toEqual({ told: failure, log });
});

test('a refusal is an answer', async () => {
  const refusal = new HttpError('badResponse', { status: 422 });
  expect(await save(refusal, { arrives: false })).toEqual({ told: refusal, log: ['looked', 'sent'] });
});
