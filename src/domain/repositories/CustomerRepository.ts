import type { KnownVersions } from '~/core/data/KnownVersions';
import type { Customer } from '~/domain/entities/Customer';
import type { CreateOptions } from './CreateOptions';

/** The workshop's customers. */
export interface CustomerRepository {
  getCustomers(): Promise<Customer[]>;
  /** None on any failure. */
  getCustomer(id: string): Promise<Customer | undefined>;
  /** None only when the workshop has no such customer. */
  findCustomer(id: string): Promise<Customer | undefined>;
  /** By the phone number as typed. None only when the workshop has no such customer: a new one may be made then. */
  findByPhone(phone: string): Promise<Customer | undefined>;
  createCustomer(customer: Customer, options?: CreateOptions): Promise<Customer>;
  /** `marketingConsentReobtained`: the customer had withdrawn the marketing consent and has given it again. */
  updateCustomer(
    customer: Customer,
    marketingConsentReobtained: boolean,
    known: KnownVersions<Customer>,
  ): Promise<Customer>;
}
