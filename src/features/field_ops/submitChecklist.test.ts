/*
 * Checks that sending a checklist again after a failure files it once, while a deliberate repeat
 * of equal content is filed anew. What tells the two apart is whether the earlier one was already
 * known when the sending began.
 */
import { expect, onTestFinished, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { startSession } from '~/testing/session';
import { intakeChecklistProvider } from './intakeChecklistProviders';
import { submitChecklistProvider } from './submitChecklistProvider';

test('a checklist whose reply was lost is filed once; one that says the same another day is another', async () => {
  const { container, network, world } = startSession({ as: 'owner' });
  // The session must have its user before the order's data is asked for.
  await expect.poll(() => container.read(authControllerProvider).user).toBeDefined();
  const source = intakeChecklistProvider('100');
  // Observed until the test ends, because the submission reads this provider to learn which
  // checklist is already known.
  onTestFinished(container.listen(source, () => {}));
  const damageMarks = [{ x: 0.123, y: 1, type: 'dent' }];
  const answers = [{ label: 'Kilometre', value: '90000' }, { label: 'Renk' }];
  const submit = () =>
    container.read(submitChecklistProvider)({ orderId: '100', answers, damageMarks, customerSigned: true });
  const filed = () => world.intakeChecklists.filter(({ service_order_id }) => service_order_id === 100);
  // Counted first, as the demo world may hold checklists of this order already.
  const before = filed().length;
  await container.refresh(source);
  network.deaf = true;
  await expect(submit()).rejects.toThrow();
  network.deaf = false;
  expect(await submit()).toMatchObject({ answers });
  expect(filed()).toHaveLength(before + 1);

  // This refresh makes the first checklist a known one. The second attempt then cannot mistake it
  // for its own lost result, although the answers are equal, and the count goes from one more to
  // two more.
  await container.refresh(source);
  network.down = true;
  await expect(submit()).rejects.toThrow();
  network.down = false;
  await submit();
  expect(filed()).toHaveLength(before + 2);
});
