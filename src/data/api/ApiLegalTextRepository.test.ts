/*
 * Checks that a legal text is asked for under its own address and how incomplete replies are read.
 */
import { expect, test } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { startSession } from '~/testing/session';
import { ApiLegalTextRepository } from './ApiLegalTextRepository';

// The slashes are encoded as %2F, so the key stays one segment of the path and the request ends in
// a 404.
test('a key from a link cannot lead the request to another address', async () => {
  const { world } = startSession();
  await expect(new ApiLegalTextRepository().fetch('../../auth/me')).rejects.toMatchObject({ status: 404 });
  expect(world.requests.map(({ path }) => path)).toEqual(['/api/public/legal/..%2F..%2Fauth%2Fme']);
});

test('what is missing is empty, but a reply without a document is an error', async () => {
  const { network } = startSession();
  const repository = new ApiLegalTextRepository();
  network.intercept = () => Response.json({ data: { version: 2, html: null } });
  expect(await repository.fetch('terms')).toEqual({ title: '', version: '2', html: '' });
  // An array does not count as the document, so this reply throws where the one above is filled up
  // with empty texts.
  network.intercept = () => Response.json({ data: [] });
  await expect(repository.fetch('terms')).rejects.toThrow(new FormatError('legal'));
});
