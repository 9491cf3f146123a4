/*
 * Saves an order template that starts from the blank one and gets a name and planned work. A
 * correction replaces the planned work and goes out through the same creation.
 */
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { newOrderTemplate } from '~/features/work_tools/newOrderTemplate';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

const errand: Errand = {
  path: '/settings/templates',
  async play(page) {
    if (!RolePermissions.canRequestTradeChange(page.read(currentUserProvider)?.access)) throw new GaveUp();
    await page.load(orderTemplatesProvider);
    const creation = newOrderTemplate(page.context.container);
    let template = { ...OrderTemplate.blank, name: page.text('Şablon'), plannedWork: page.text('Bakım') };
    await page.save(() => creation.save(template), {
      table: 'orderTemplates',
      fields: { name: template.name, planned_work: template.plannedWork },
      // The closure reads template when it runs, so the new object is what the next save sends.
      // The name is kept, and only the changed column is returned.
      correct: () => {
        template = { ...template, plannedWork: page.text('Büyük bakım') };
        return { planned_work: template.plannedWork };
      },
    });
  },
};
export default errand;
