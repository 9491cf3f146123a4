import { clamp } from '~/core/utils/clamp';
import { MessageError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import type { ApprovalItem } from '~/domain/entities/ApprovalItem';
import { numbers } from '~/ui/form/numbers';

/** A row as it was typed. */
interface TypedItem {
  readonly name: string;
  readonly amount: string;
}

const MOST = 1_000_000_000;

/** What the rows come to so far. */
export const typedTotal = (amounts: readonly string[]): number =>
  sumOf(amounts.map((amount) => clamp(numbers.amount.read(amount) ?? 0, 0, MOST)));

/** What the customer is asked to agree to. Fails with a sentence for the user when a row is only half filled in. */
export function approvalItems(rows: readonly TypedItem[]): Required<ApprovalItem>[] {
  const items: Required<ApprovalItem>[] = [];
  for (const row of rows) {
    const name = row.name.trim();
    const amount = numbers.amount.read(row.amount);
    if (!name && !row.amount.trim()) continue;
    if (!name || amount === undefined || amount <= 0) {
      throw new MessageError('Her kalem için ad ve geçerli bir tutar girin.');
    }
    items.push({ name, amount });
  }
  if (items.length === 0) throw new MessageError('En az bir iş kalemi girin.');
  return items;
}

/** What the customer gets to read. A member who may not see the amount leaves it to the page behind the link. */
export function approvalMessage(amount: number | undefined, link: string): string {
  const price = amount === undefined ? '' : `: ${FormatUtils.tl(amount)}`;
  return `Aracınız için ek işlem onayınızı bekliyoruz${price}. Onaylamak ya da reddetmek için: ${link}`;
}
