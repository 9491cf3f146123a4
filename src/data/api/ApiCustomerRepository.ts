import { dataOf, list, one, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Customer } from '~/domain/entities/Customer';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { api, idempotent, quietly, unlessMissing } from './requests';

export class ApiCustomerRepository implements CustomerRepository {
  async getCustomers() {
    return list(await api.get('/customers')).map(Customer.fromJson);
  }

  getCustomer(id: string) {
    return quietly(() => this.findCustomer(id));
  }

  findCustomer(id: string) {
    return unlessMissing(id, async () => {
      return Customer.fromJson(one(await api.get(path`/customers/${id}`)));
    });
  }

  findByPhone(phone: string) {
    return quietly(async () => {
      const found = onlyObject(dataOf(await api.get('/customers/by-phone', { phone })));
      return found && Customer.fromJson(found);
    });
  }

  async createCustomer(customer: Customer, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    const created = await api.post('/customers', Customer.toJson(customer), idempotent(idempotencyKey));
    return Customer.fromJson(one(created));
  }

  async updateCustomer(customer: Customer, marketingConsentReobtained: boolean) {
    const changes = {
      ...Customer.toJson(customer),
      marketing_consent_reobtained: marketingConsentReobtained || undefined,
    };
    return Customer.fromJson(one(await api.put(path`/customers/${customer.id}`, changes)));
  }
}
