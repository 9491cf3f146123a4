import { onlyObject, onlyText } from '~/core/utils/json';
import { CustomerAccount } from './CustomerAccount';

/** On the server's own word, so that no other token is ever taken for a vehicle owner's. */
const TOKEN_PREFIX = 'mst_';

/** What every way of signing in ends with. */
export interface CustomerSession {
  readonly token: string;
  readonly account: CustomerAccount;
}

export const CustomerSession = {
  tryParse(body: unknown): CustomerSession | undefined {
    const data = onlyObject(onlyObject(body)?.data);
    const [token, account] = [onlyText(data?.token), CustomerAccount.tryParse(data?.account)];
    return token?.startsWith(TOKEN_PREFIX) && account ? { token, account } : undefined;
  },
};
