import type { Container } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { MessageError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';

export const restHasChanged = (remaining: number) =>
  new MessageError(`Kalan tutar bu arada değişti: ${FormatUtils.tl(remaining)}`);

/** Fails when a message is about to ask for what remained of the order before a colleague has changed that. */
export async function checkAskedAmount(
  container: Container,
  message: string,
  { id, remainingAmount: known }: { readonly id: string; readonly remainingAmount?: number },
): Promise<void> {
  if (!known) return;
  // "4.151", "4.150,50"
  const written = [FormatUtils.count(known), FormatUtils.tl(known).slice(1)];
  if (!written.some((amount) => message.includes(amount))) return;
  const now = await container.read(serviceOrderRepositoryProvider).findOrder(id);
  const remaining = now && ServiceOrder.remainingAmount(now);
  if (remaining === undefined || remaining === known) return;
  bumpDataVersionRef(container);
  throw restHasChanged(remaining);
}
