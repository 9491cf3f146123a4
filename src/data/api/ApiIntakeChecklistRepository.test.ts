/*
 * Tests how checklists are filed and read back, mostly against the world of a signed-in user, and
 * with made-up replies where parsing is the point. The two switches of the network matter for the
 * tests of repetition: `deaf` lets a request take effect but loses its reply, `down` fails it
 * before it takes effect.
 */
import { expect, test } from 'vitest';
import { FormatError, StateError } from '~/core/utils/errors';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import { signIn, startSession } from '~/testing/session';
import { ApiIntakeChecklistRepository } from './ApiIntakeChecklistRepository';

const checklists = new ApiIntakeChecklistRepository();

test('a checklist is stored as it was filled in, and belongs to its order from then on', async () => {
  const { world } = await signIn();
  const orderId = String(world.serviceOrders.find(({ status }) => status === 'received')!.id);
  expect(await checklists.getChecklist(orderId)).toBeUndefined();

  const [template] = await checklists.getTemplates();
  const answers = [{ label: 'Kilometre', value: '118400' }, { label: 'Yedek lastik var' }];
  // The x of 0 lies on the edge and must not be taken for a missing value.
  const mark = { x: 0, y: 0.5, type: 'dent' };
  const damageMarks = [
    { ...mark, photoId: 'local-1' },
    { ...mark, photoId: '12' },
  ];
  await checklists.submitChecklist(orderId, { answers, customerSigned: true, damageMarks, templateId: template!.id });
  // The photo 'local-1' has no number, so its mark is sent without a photo, while '12' becomes 12.
  // An answer without a value is sent as null.
  expect(world.requests.at(-1)!.body).toStrictEqual({
    intake_checklist_template_id: Number(template!.id),
    answers: [answers[0], { label: 'Yedek lastik var', value: null }],
    damage_sketch: [mark, { ...mark, photo_id: 12 }],
    customer_signed: true,
  });
  expect(await checklists.getChecklist(orderId)).toMatchObject({
    templateName: template!.name,
    answers,
    damageMarks: [mark, { ...mark, photoId: '12' }],
    customerSigned: true,
  });
});

test('a checklist whose reply was lost is filed once; one that says the same another day is another', async () => {
  const { network, world } = await signIn();
  const damageMarks = [{ x: 0.123, y: 1, type: 'dent' }];
  const answers = [{ label: 'Kilometre', value: '90000' }, { label: 'Renk' }];
  const submit = (known?: IntakeChecklist) =>
    checklists.submitChecklist('100', { answers, damageMarks, customerSigned: true }, known);
  const filed = () => world.intakeChecklists.filter(({ service_order_id }) => service_order_id === 100);
  const before = filed().length;
  const known = await checklists.getChecklist('100');
  // The checklist is stored although its reply is lost. The second attempt brings the same
  // `known`, finds the stored one and takes it, so the count is `before + 1` and not `before + 2`.
  network.deaf = true;
  await expect(submit(known)).rejects.toThrow();
  network.deaf = false;
  const first = await submit(known);
  expect([first, filed().length]).toMatchObject([{ answers }, before + 1]);

  // This time nothing was stored. The latest checklist has the same answers but is the `first`
  // that the caller already knows, so it does not pass for the new one and a second is filed.
  network.down = true;
  await expect(submit(first)).rejects.toThrow();
  network.down = false;
  await submit(first);
  expect(filed()).toHaveLength(before + 2);
});

test("without marks and template neither is sent, and a refusal keeps the server's words", async () => {
  const { world } = await signIn();
  const empty = { answers: [], customerSigned: false, damageMarks: [] };
  const refused = checklists.submitChecklist(String(world.serviceOrders[0]!.id), empty);
  await expect(refused).rejects.toEqual(new StateError('En az bir kabul cevabı girin.'));
  // Both the sketch and the template are absent from the body, not null.
  expect(world.requests.at(-1)!.body).toStrictEqual({ answers: [], customer_signed: false });
});

test('a question without a type is answered with yes or no; choices are texts', async () => {
  const { network } = startSession();
  // The list comes without a `data` around it. The item 'x' is dropped, the number 2 becomes the
  // text '2', and the missing type becomes 'bool'.
  network.intercept = () => Response.json([{ items: [{ label: 'Kapı', options: [2, 'dört'] }, 'x'] }]);
  expect(await checklists.getTemplates()).toEqual([
    { id: '', name: '', items: [{ label: 'Kapı', fieldType: 'bool', options: ['2', 'dört'], isRequired: false }] },
  ]);
});

// A list instead of an object, answers that are no list, and a signature that is no boolean:
// reading any of them leniently would show a checklist that lacks what was filed.
test.each([[[]], [{ data: { answers: { 0: 'Evet' } } }], [{ data: { customer_signed: 'yes' } }]])(
  '%j is an error, not half a checklist',
  async (body) => {
    const { network } = startSession();
    network.intercept = () => Response.json(body);
    await expect(checklists.getChecklist('1')).rejects.toBeInstanceOf(FormatError);
  },
);
