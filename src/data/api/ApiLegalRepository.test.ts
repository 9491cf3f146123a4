/*
 * Checks how the legal repository reads what waits for acceptance, and that accepting it opens the
 * workshop. The first tests put a made-up reply in place of the server's, the last goes through
 * the simulated backend from refusal to access.
 */
import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { ApiLegalRepository } from './ApiLegalRepository';

// Each body fails at a different depth: no object, data missing, pending not a list, and a list
// whose entries are no objects. None of them may throw.
test.each([
  ['a text', 'Bakım çalışması'],
  ['no data', { pending: [{ key: 'terms' }] }],
  ['no list', { data: { pending: { key: 'terms' } } }],
  ['no documents in the list', { data: { pending: ['terms', null, ['terms']] } }],
])('a reply with %s names nothing to accept', async (_, body) => {
  startSession().network.intercept = () => Response.json(body);
  expect(await new ApiLegalRepository().fetchPending()).toEqual([]);
});

test('what a document lacks is empty, and only texts count as changes', async () => {
  // Two blanks and a number are dropped. The last text stays as it is, with its leading space.
  const changes = ['', '  ', 3, ' Madde 5 eklendi'];
  const pending = [{ key: 'terms', version: 2, changes }, {}];
  startSession().network.intercept = () => Response.json({ data: { pending } });
  expect(await new ApiLegalRepository().fetchPending()).toEqual([
    { key: 'terms', title: '', version: '2', changes: [' Madde 5 eklendi'] },
    { key: '', title: '', version: '', changes: [] },
  ]);
});

test('a new member accepts each text once, and the workshop opens', async () => {
  const { client } = startSession({ as: 'owner', legal: 'pending' });
  // Loaded before the first request, so that it is made as the signed-in owner.
  await client.loadToken();
  const openWorkshop = () => client.dio.get('/reports/weekly-trend');
  await expect(openWorkshop()).rejects.toMatchObject({ status: 428, body: { code: 'legal_acceptance_required' } });

  const repository = new ApiLegalRepository();
  const waiting = await repository.fetchPending();
  expect(waiting.map(({ key, changes }) => [key, changes.length > 0])).toEqual([
    ['terms', true],
    ['dpa', false],
  ]);
  // Accepting one text returns those that still wait, so the caller needs no second request to
  // know what is left.
  expect((await repository.accept(['dpa'])).map(({ key }) => key)).toEqual(['terms']);
  expect(await repository.accept(['terms'])).toEqual([]);
  expect(await repository.fetchPending()).toEqual([]);
  await openWorkshop();
});
