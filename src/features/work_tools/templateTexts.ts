import { joined } from '~/core/utils/joined';
import { OrderTemplate, type OrderTemplateItem } from '~/domain/entities/OrderTemplate';

export const ADD_ITEMS = 'Kalem ekleyin: şablon seçilince bu kalemler iş emrine eklenir.';

/** The line below a template's name. */
export function templateSummary(template: OrderTemplate): string {
  const { tradeLabel, estimatedHours, items } = template;
  const gone = OrderTemplate.unavailableCount(template);
  return joined([
    tradeLabel,
    estimatedHours !== undefined && `${estimatedHours} saat`,
    `${items.length} kalem`,
    gone > 0 && `${gone} kalem katalogda yok`,
  ]);
}

/** The line below an item's name. */
export const itemSummary = ({ quantity, workCatalogItemId, available }: OrderTemplateItem): string =>
  joined([
    `Adet ${String(quantity).replace('.', ',')}`,
    workCatalogItemId !== undefined && 'katalogdan',
    !available && 'katalogda yok, eklenmez',
  ]);

/** What a template will do to the order that is about to be opened. */
export function templateHint(template: OrderTemplate): string {
  const { items } = template;
  if (items.length === 0) return 'Bu şablonda kalem yok; yalnız yapılacak iş ve tahmini teslim dolar.';
  const count = items.length - OrderTemplate.unavailableCount(template);
  return [
    `İş emri açılınca ${count} kalem eklenir; fiyatlar iş kalemi fiyatlarınızdan gelir.`,
    ...items.filter(({ available }) => !available).map(({ name }) => `${name} eklenemez: kalem artık katalogda yok.`),
  ].join(' ');
}
