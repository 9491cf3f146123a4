/*
 * Picks a due reminder and switches it to the opposite of the state it was loaded with; the same
 * inverted value is sent and expected in the record.
 */
import { reminderRepositoryProvider } from '~/data/providers/reminderRepositoryProvider';
import { dueRemindersProvider } from '~/features/reminders/reminderProviders';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/reminders',
  async play(page) {
    const { id, isActive } = await page.choose(dueRemindersProvider);
    await page.save(() => page.read(reminderRepositoryProvider).updateReminder(id, !isActive), {
      table: 'reminders',
      id,
      fields: { is_active: !isActive },
    });
  },
};
export default errand;
