import type { Container } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { MessageError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';

export const restHasChanged = (remaining: number, advice = '') =>
  new MessageError(`Kalan tutar bu arada değişti: ${FormatUtils.tl(remaining)}${advice}`);

/** Such as "4.150,50". The 0 of "0 (212) 555 01 01" is none, nor is what stands in a link. */
const numbersIn = (text: string): readonly string[] =>
  text.replace(/https?:\S+|\b0(?= \(?\d{3})/g, '').match(/\d+(?:[.,]\d+)*/g) ?? [];

/** Fails when a message is about to ask for what remained of the order before a colleague has changed that. */
export async function checkAskedAmount(
  container: Container,
  message: string,
  orderId: string,
  /** What the text may ask for: whatever remained while it was written. */
  rests: Iterable<number>,
): Promise<void> {
  const numbers = numbersIn(message);
  // "4.151", "4.150,50"
  const names = (amount: number) =>
    numbers.includes(FormatUtils.count(amount)) || numbers.includes(FormatUtils.tl(amount).slice(1));
  if (![...rests].some(names)) return;
  const now = await container.read(serviceOrderRepositoryProvider).findOrder(orderId);
  const remaining = now && ServiceOrder.remainingAmount(now);
  if (remaining === undefined || names(remaining)) return;
  bumpDataVersionRef(container);
  throw restHasChanged(remaining, '. Metinde bu tutar yok.');
}
