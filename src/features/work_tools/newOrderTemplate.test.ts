/*
 * Checks what a second save does after the first one got no reply.
 */
import { expect, test } from 'vitest';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { signIn } from '~/testing/session';
import { newOrderTemplate } from './newOrderTemplate';

const winter = { ...OrderTemplate.blank, name: 'Kış bakımı', plannedWork: 'Antifriz' };

// In the first three rows one template must remain. The last row changes both name and work, which
// makes it another template, so the first one stays beside it.
test.each([
  ['as it was', 'arrived', winter, ['Kış bakımı']],
  ['with another name', 'arrived', { ...winter, name: 'Soğuk hava' }, ['Soğuk hava']],
  ['with another name', 'been lost', { ...winter, name: 'Soğuk hava' }, ['Soğuk hava']],
  ['and is the next one', 'arrived', { ...winter, name: 'Fren', plannedWork: 'Balata' }, ['Kış bakımı', 'Fren']],
])('a template is saved again %s, after one that has %s', async (_, fate, next, names) => {
  const { container, network, world } = await signIn();
  const count = world.orderTemplates.length;
  const creation = newOrderTemplate(container);
  // Deaf lets the request arrive but loses the reply; down keeps it from arriving.
  network[fate === 'arrived' ? 'deaf' : 'down'] = true;
  await expect(creation.save(winter)).rejects.toThrow();
  Object.assign(network, { deaf: false, down: false });
  await creation.save(next);
  // Templates from before the test are cut off by `count`.
  expect(world.orderTemplates.slice(count).map(({ name }) => name)).toEqual(names);
});
