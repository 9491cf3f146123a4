import type { Container } from '~/core/container';
import { isRefusal } from '~/core/data/outcome';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { showAppSnack } from '~/ui/showAppSnack';

/** The server has one already and takes no other, mostly since the reply to an earlier attempt was lost. */
export const isThere = (error: unknown): boolean =>
  error instanceof CustomerApiException && error.statusCode === 409 && isRefusal(error);

/** Says that the first version counts, not the one that was sent last. */
export const tellFirstCounts = (container: Container, what: string): void =>
  showAppSnack(
    { messenger: container.read(snackMessengerProvider) },
    `${what} daha önce gönderilmiş; bu denemedeki değişiklikler eklenmedi.`,
    'warning',
  );
