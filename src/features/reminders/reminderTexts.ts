import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';

export function daysLeftLabel({ daysLeft }: MaintenanceReminder): string {
  if (daysLeft === undefined) return '';
  if (daysLeft === 0) return 'Bugün';
  return daysLeft < 0 ? `${-daysLeft} gün geçti` : `${daysLeft} gün kaldı`;
}

/** When it is due. A day that somebody set hides the estimate. */
export function dueLine({ dueDate, estimatedDueDate, dueKm, notifiedCount }: MaintenanceReminder): string {
  return joined([
    dueDate && `Tarih: ${FormatUtils.date(dueDate)}`,
    !dueDate && estimatedDueDate && `Tahmini tarih: ${FormatUtils.date(estimatedDueDate)}`,
    dueKm !== undefined && FormatUtils.km(dueKm),
    notifiedCount > 0 && `${notifiedCount} kez bildirildi`,
  ]);
}

/** What a rule says, in the list of a vehicle's rules. */
export function ruleLine({ dueDate, dueKm, note, notifiedCount }: MaintenanceReminder): string {
  return joined([
    dueDate && FormatUtils.date(dueDate),
    dueKm !== undefined && FormatUtils.km(dueKm),
    note,
    notifiedCount > 0 && `${notifiedCount} bildirim`,
  ]);
}
