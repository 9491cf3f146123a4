/*
 * Turns calls about customers into requests under /customers and the replies into Customer
 * entities. Reads of a single customer by id end in #fetch, which gives the raw record: #read
 * parses it, while updateCustomer hands it unparsed to editRecord. Nothing is kept between calls.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import { dataOf, one, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Customer } from '~/domain/entities/Customer';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { edits } from './acts';
import { creates } from './creates';
import { editRecord } from './editRecord';
import { readRecords } from './readRecords';
import { api, quietly, unlessMissing } from './requests';

export class ApiCustomerRepository implements CustomerRepository {
  getCustomers() {
    return readRecords(api.getList('/customers'), Customer.fromJson);
  }

  getCustomer(id: string) {
    // The same read as findCustomer, which stays available without the quietly wrapper.
    return quietly(() => this.findCustomer(id));
  }

  findCustomer(id: string) {
    return unlessMissing(id, () => this.#read(id));
  }

  findByPhone(phone: string) {
    return unlessMissing(phone, async () => {
      // When the reply holds no record, found is falsy and is returned as it is, so
      // Customer.fromJson is not asked to parse nothing.
      const found = onlyObject(dataOf(await api.get('/customers/by-phone', { phone })));
      return found && Customer.fromJson(found);
    });
  }

  async createCustomer(customer: Customer, { idempotencyKey }: CreateOptions = {}) {
    const created = await api.post('/customers', Customer.toJson(customer), creates(idempotencyKey));
    return Customer.fromJson(one(created));
  }

  async updateCustomer(customer: Customer, marketingConsentReobtained: boolean, known: KnownVersions<Customer>) {
    // False becomes undefined, which JSON leaves out, so the field reaches the server just when it
    // is true.
    const reobtained = { marketing_consent_reobtained: marketingConsentReobtained || undefined };
    const reply = await editRecord({
      of: Customer,
      known,
      edited: customer,
      read: () => this.#fetch(customer.id),
      // The consent field is spread after the body, so it goes along even when it is no part of
      // the edited record.
      write: (body) => api.put(path`/customers/${customer.id}`, { ...body, ...reobtained }, edits),
    });
    return Customer.fromJson(one(reply));
  }

  async #read(id: string) {
    return Customer.fromJson(await this.#fetch(id));
  }

  async #fetch(id: string) {
    return one(await api.get(path`/customers/${id}`));
  }
}
