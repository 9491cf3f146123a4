import type { OrderTemplateItem } from '~/domain/entities/OrderTemplate';
import { numbers } from '~/ui/form/numbers';

export const MOST_ITEMS = 20;
const MOST_HOURS = 720;

/** Why a template can't be saved as it was typed. */
export function templateProblem(name: string, typedHours: string): string | undefined {
  if (!name.trim()) return 'Şablon adı yazın.';
  if (!typedHours.trim()) return undefined;
  const hours = numbers.whole.read(typedHours) ?? 0;
  return hours < 1 || hours > MOST_HOURS ? 'Tahmini süre 1 ile 720 saat arasında olmalı.' : undefined;
}

/** With one more of its own, if it has a name and there is room. */
export function withNewItem(items: readonly OrderTemplateItem[], typedName: string): readonly OrderTemplateItem[] {
  const name = typedName.trim();
  if (!name || items.length >= MOST_ITEMS) return items;
  return [...items, { name, quantity: 1, available: true }];
}
