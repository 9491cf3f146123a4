import { addToOrder, api, body, data, member, ofOrder, own, refuse } from '../api.ts';
import { now } from '../figures.ts';
import { find } from '../world.ts';

export const intake = api()
  .get('/intake-checklist-templates', member(), (c) => data(c, own(c, c.var.world.intakeTemplates)))
  .get('/service-orders/:id/intake-checklist', member(), (c) =>
    data(c, ofOrder(c, c.var.world.intakeChecklists).at(-1) ?? null),
  )
  .post('/service-orders/:id/intake-checklist', member(), async (c) => {
    const { intake_checklist_template_id, answers, damage_sketch = [], customer_signed } = await body(c);
    if (!Array.isArray(answers) || answers.length === 0) refuse(422, 'En az bir kabul cevabı girin.');
    const template = find(own(c, c.var.world.intakeTemplates), intake_checklist_template_id);
    if (intake_checklist_template_id && !template) refuse(422, 'Kabul şablonu bulunamadı.');
    const checklist = addToOrder(c, c.var.world.intakeChecklists, {
      template_name: template?.name ?? null,
      answers,
      damage_sketch,
      customer_signed,
      completed_at: now(),
    });
    return data(c, checklist, 201);
  });
