import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';

export const vaultErrorText = (error: unknown): string =>
  error instanceof CustomerApiException && error.code === 'vault_closed'
    ? 'Bu hesapta yeni belge eklenemiyor.'
    : customerErrorText(error);
