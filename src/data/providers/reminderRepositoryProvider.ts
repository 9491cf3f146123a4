/*
 * Provides the reminder repository, leaving its users with the domain interface and no import of
 * the API class.
 */
import { provider } from '~/core/container';
import { ApiReminderRepository } from '~/data/api/ApiReminderRepository';
import type { ReminderRepository } from '~/domain/repositories/ReminderRepository';

export const reminderRepositoryProvider = provider((): ReminderRepository => new ApiReminderRepository(), {
  name: 'reminderRepository',
});
