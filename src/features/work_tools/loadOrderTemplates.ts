import type { Container } from '~/core/container';
import { TimeoutError } from '~/core/utils/errors';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';

const LIMIT_MS = 10_000;

/** Those that the server has named last. While it is asked, its answer counts, if it comes in time. */
export async function loadOrderTemplates(container: Container): Promise<readonly OrderTemplate[]> {
  const { value, loading } = container.read(orderTemplatesProvider);
  if (value && !loading) return value;
  if (!loading) container.invalidate(orderTemplatesProvider);
  const tooLate = new Promise<never>((_, reject) => setTimeout(reject, LIMIT_MS, new TimeoutError()));
  const latest = Promise.race([container.read(orderTemplatesProvider.future), tooLate]);
  return latest.catch((error) => value ?? Promise.reject(error));
}
