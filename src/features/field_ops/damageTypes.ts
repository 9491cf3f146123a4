import { SignalColor } from '~/core/theme/SignalColor';

/** What can be marked on the sketch of a vehicle. */
export const damageTypes = [
  { type: 'scratch', label: 'Çizik', color: SignalColor.orange },
  { type: 'dent', label: 'Göçük', color: '#F44336' },
  { type: 'crack', label: 'Kırık', color: '#9C27B0' },
  { type: 'paint', label: 'Boya', color: '#2196F3' },
] as const;

export const damageColor = (type: string): string =>
  damageTypes.find((known) => known.type === type)?.color ?? SignalColor.orange;
