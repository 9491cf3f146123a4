/*
 * Checks that sending a checklist repeatedly neither files it twice nor loses a colleague's
 * answers. The test network loses replies after the server has stored the form, or is down
 * altogether, and the demo world shows what was really filed.
 */
import { expect, test } from 'vitest';
import { ApiIntakeChecklistRepository } from '~/data/api/ApiIntakeChecklistRepository';
import { signIn } from '~/testing/session';
import { ChecklistFiling } from './ChecklistFiling';

const checklists = new ApiIntakeChecklistRepository();
const form = (label: string, value: string) => ({
  answers: [{ label, value }],
  damageMarks: [],
  customerSigned: false,
});

test("after a lost reply a correction takes the first one's place, and what a colleague has filed stays", async () => {
  const { backend, network, world } = await signIn();
  await checklists.submitChecklist('100', form('Not', 'Çizik'));
  const filing = new ChecklistFiling();
  network.intercept = (request) => {
    // Goes deaf at the first POST: the reading before it still gets its answer, and the form is
    // stored although its reply is lost.
    network.deaf ||= request.method === 'POST';
    return backend.fetch(request);
  };
  await expect(filing.file(checklists, '100', form('Kilometre', '11840'))).rejects.toThrow();
  network.intercept = undefined;
  network.deaf = false;
  // The latest form is now the lost one, recognised as this filing's own, so what counts as the
  // colleague's is the form it was merged with.
  expect(filing.colleaguesIn(await checklists.getChecklist('100'))).toMatchObject(form('Not', 'Çizik'));

  for (const km of ['118400', '118400']) await filing.file(checklists, '100', form('Kilometre', km));
  const filed = world.intakeChecklists.filter(({ service_order_id }) => service_order_id === 100);
  // The colleague's, the lost 11840 and the corrected 118400. The second sending of 118400 finds
  // itself already filed and adds none.
  expect(filed).toHaveLength(3);
  expect(filed.at(-1)?.answers).toEqual([
    { label: 'Not', value: 'Çizik' },
    { label: 'Kilometre', value: '118400' },
  ]);
});

test('a later walk round the car is counted beside the first, and signed by itself', async () => {
  const { backend, network, world } = await signIn();
  const photo = form('Kabul fotoğrafları', '1 fotoğraf (Hasar 1)');
  const latest = () => world.intakeChecklists.findLast(({ service_order_id }) => service_order_id === 100)!;
  await checklists.submitChecklist('100', { ...photo, customerSigned: true });
  const filing = new ChecklistFiling(undefined, true);
  network.down = true;
  // Fails while reading the standing form, before anything is remembered as sent, so the next try
  // still counts the photo apart.
  await expect(filing.file(checklists, '100', photo)).rejects.toThrow();
  network.down = false;
  network.intercept = (request) => {
    network.deaf ||= request.method === 'POST';
    return backend.fetch(request);
  };
  await expect(filing.file(checklists, '100', photo)).rejects.toThrow();
  network.intercept = undefined;
  network.deaf = false;
  const filed = latest();
  // The same words stand twice because this walk is counted apart. The colleague's signature does
  // not cover the added photo, so the whole is unsigned.
  expect(filed).toMatchObject({ answers: [...photo.answers, ...photo.answers], customer_signed: false });

  // Once more, by the same app and by one that was ended meanwhile.
  await filing.file(checklists, '100', photo);
  // A new instance knows nothing of the sending. Without `isApart` the photo merges into the equal
  // words already there, so the standing form is returned unchanged.
  await new ChecklistFiling().file(checklists, '100', photo);
  expect(latest()).toBe(filed);
  // What a colleague has had signed with all of it stays signed.
  await checklists.submitChecklist('100', {
    ...photo,
    answers: [...photo.answers, ...photo.answers],
    customerSigned: true,
  });
  await new ChecklistFiling().file(checklists, '100', photo);
  expect(latest()).toMatchObject({ customer_signed: true });
});
