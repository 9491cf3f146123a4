import { asTold } from '~/core/data/asTold';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { withChanges } from '~/core/data/withChanges';
import { writeOnTop } from '~/core/network/repeatLost';
import { dataOf, type JsonObject, one, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Customer } from '~/domain/entities/Customer';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { creates, edits } from './acts';
import { readRecords } from './readRecords';
import { api, quietly, unlessMissing } from './requests';

export class ApiCustomerRepository implements CustomerRepository {
  getCustomers() {
    return readRecords(api.getList('/customers'), Customer.fromJson);
  }

  getCustomer(id: string) {
    return quietly(() => this.findCustomer(id));
  }

  findCustomer(id: string) {
    return unlessMissing(id, () => this.#read(id));
  }

  findByPhone(phone: string) {
    return unlessMissing(phone, async () => {
      const found = onlyObject(dataOf(await api.get('/customers/by-phone', { phone })));
      return found && Customer.fromJson(found);
    });
  }

  async createCustomer(customer: Customer, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    const created = await api.post('/customers', Customer.toJson(customer), creates(idempotencyKey));
    return Customer.fromJson(one(created));
  }

  updateCustomer(customer: Customer, marketingConsentReobtained: boolean, known?: KnownVersions<Customer>) {
    return writeOnTop(
      async () => (known ? this.#update(customer, known) : Customer.toJson(customer)),
      async (update) => {
        const body = { ...update, marketing_consent_reobtained: marketingConsentReobtained || undefined };
        return Customer.fromJson(one(await api.put(path`/customers/${customer.id}`, body, edits)));
      },
    );
  }

  async #update(customer: Customer, known: KnownVersions<Customer>): Promise<JsonObject> {
    const told = await this.#fetch(customer.id);
    const current = Customer.fromJson(told);
    return asTold(Customer.toJson(withChanges(current, known, customer)), Customer.toJson(current), told);
  }

  async #read(id: string) {
    return Customer.fromJson(await this.#fetch(id));
  }

  async #fetch(id: string) {
    return one(await api.get(path`/customers/${id}`));
  }
}
