/*
 * Reads the account behind a customer token and ends its session, with the token passed in on each
 * call instead of being stored here.
 */
import { FormatError } from '~/core/utils/errors';
import { onlyObject } from '~/core/utils/json';
import { CustomerAccount } from '~/domain/entities/CustomerAccount';
import type { CustomerSessionRepository } from '~/domain/repositories/CustomerSessionRepository';
import { sayFarewell } from './farewells';
import { customerClient } from './openClients';

export class ApiCustomerSessionRepository implements CustomerSessionRepository {
  async me(token: string) {
    const { data } = await customerClient().get('/me', { headers: { Authorization: `Bearer ${token}` } });
    // The outer data is the reply's body, the inner one the record inside it.
    const account = CustomerAccount.tryParse(onlyObject(data)?.data);
    // Callers get an account or an error, never undefined.
    if (!account) throw new FormatError('the reply lacks its record');
    return account;
  }

  logout(token: string) {
    return sayFarewell({ method: 'post', url: '/customer-account/auth/logout', token });
  }
}
