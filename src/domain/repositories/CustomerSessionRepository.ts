import type { CustomerAccount } from '~/domain/entities/CustomerAccount';

/** What a vehicle owner's session itself asks the server. Failures come as they are, since nobody reads of them. */
export interface CustomerSessionRepository {
  me(token: string): Promise<CustomerAccount>;
  logout(token: string): Promise<void>;
}
