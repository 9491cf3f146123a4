import { SignalColor } from '~/core/theme/SignalColor';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/** How far a customer's request has come, in the order in which it is offered. */
export const APPOINTMENT_STATUSES = ['new', 'contacted', 'won', 'closed'] as const;

export const appointmentStatusLabel = openVocabulary({
  new: 'Yeni',
  contacted: 'Arandı',
  won: 'Kazanıldı',
  closed: 'Kapandı',
});

const COLORS = new Map([
  ['new', SignalColor.blue],
  ['contacted', SignalColor.amber],
  ['won', SignalColor.green],
]);

export const appointmentStatusColor = (status: string): SignalColor => COLORS.get(status) ?? SignalColor.slate;
