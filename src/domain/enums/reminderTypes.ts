import type { Business } from '~/domain/entities/Business';
import { openVocabulary } from './openVocabulary';

const LABELS = {
  oil: 'Yağ bakımı',
  inspection: 'TÜVTÜRK muayenesi',
  insurance: 'Sigorta / kasko yenileme',
  emission: 'Egzoz emisyon ölçümü',
  brake: 'Fren kontrolü',
  seasonal_check: 'Mevsimsel kontrol',
  pollen_filter: 'Polen filtresi değişimi',
  battery_warranty: 'Akü garantisi bitişi',
  seasonal_tire: 'Mevsim lastiği değişimi',
};

export const reminderTypeLabelTr = openVocabulary(LABELS);

/** The types that the reminder forms offer. A workshop whose types are all locked gets none. */
export function selectableReminderTypes(business?: Business): string[] {
  if (!business?.reminderTypes.length) return Object.keys(LABELS);
  return business.reminderTypes.filter(({ locked }) => !locked).map(({ key }) => key);
}
