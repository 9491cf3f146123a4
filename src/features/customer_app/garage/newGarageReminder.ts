import type { Container } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import type { ReminderInput, ReminderList } from '~/domain/entities/GarageReminder';
import type { Told } from '~/domain/repositories/Told';
import { inGarage } from './inGarage';

/** For the form of a new reminder. `known` are the ids of those that the vehicle has already. */
export const newGarageReminder = (container: Container, vehicleId: number, known: readonly number[]) =>
  createOrReplace<ReminderInput, Told<ReminderList>>({
    create: (input) => inGarage(container, (garage, token) => garage.addReminder(token, vehicleId, input, known)),
    takeBack: async ({ value: { reminders } }) => {
      // The reply is the whole list, and the highest id is that of the one just made.
      const [made] = reminders.toSorted((a, b) => b.id - a.id);
      if (made) await inGarage(container, (garage, token) => garage.deleteReminder(token, made.id));
    },
    isOther: (sent, { type }) => sent.type !== type,
  });
