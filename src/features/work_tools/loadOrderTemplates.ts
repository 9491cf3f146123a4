import type { Container } from '~/core/container';
import { TimeoutError } from '~/core/utils/errors';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';

const LIMIT_MS = 10_000;

/** Those that are known already, else those that the server names in time. */
export async function loadOrderTemplates(container: Container): Promise<readonly OrderTemplate[]> {
  const { value, loading } = container.read(orderTemplatesProvider);
  if (value) return value;
  if (!loading) container.invalidate(orderTemplatesProvider);
  const tooLate = new Promise<never>((_, reject) => setTimeout(reject, LIMIT_MS, new TimeoutError()));
  return Promise.race([container.read(orderTemplatesProvider.future), tooLate]);
}
