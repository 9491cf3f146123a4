/*
 * Keeps the checklists filled in when a vehicle is taken in. A workshop's own templates can be
 * listed, and a filled checklist is added to the order in the address. An order can gather
 * several; reading gives back the last one, or null when there is none.
 */
import { addToOrder, api, body, data, member, ofOrder, own, refuse } from '../api.ts';
import { between, flag, id, listOf, optional, text, words } from '../fields.ts';
import { now } from '../figures.ts';
import { find } from '../world.ts';

const share = between(0, 1);
const CHECKLIST = {
  intake_checklist_template_id: optional(id),
  answers: listOf({ label: text, value: optional(words) }),
  damage_sketch: optional(listOf({ x: share, y: share, type: text, note: optional(words), photo_id: optional(id) })),
  customer_signed: flag,
};

export const intake = api()
  .get('/intake-checklist-templates', member(), (c) => data(c, own(c, c.var.world.intakeTemplates)))
  .get('/service-orders/:id/intake-checklist', member(), (c) =>
    data(c, ofOrder(c, c.var.world.intakeChecklists).at(-1) ?? null),
  )
  .post('/service-orders/:id/intake-checklist', member(), async (c) => {
    const { intake_checklist_template_id, damage_sketch, ...filled } = await body(c, CHECKLIST);
    if (filled.answers.length === 0) refuse(422, 'En az bir kabul cevabı girin.');
    // Looked up among the workshop's own templates only, so an id from another workshop is refused
    // like an unknown one. A checklist without a template is allowed.
    const template = find(own(c, c.var.world.intakeTemplates), intake_checklist_template_id);
    if (intake_checklist_template_id && !template) refuse(422, 'Kabul şablonu bulunamadı.');
    // Stores the template's name instead of its id, so a later rename doesn't change what was
    // filled in.
    const checklist = addToOrder(c, c.var.world.intakeChecklists, {
      ...filled,
      template_name: template?.name ?? null,
      damage_sketch: damage_sketch ?? [],
      completed_at: now(),
    });
    return data(c, checklist, 201);
  });
