import { isObject, list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Customer } from '~/domain/entities/Customer';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { DioClient } from './DioClient';
import { idempotent, quietly, unlessMissing } from './requests';

export class ApiCustomerRepository implements CustomerRepository {
  async getCustomers() {
    const { data } = await DioClient.instance.dio.get('/customers');
    return list(data).map(Customer.fromJson);
  }

  getCustomer(id: string) {
    return quietly(() => this.findCustomer(id));
  }

  findCustomer(id: string) {
    return unlessMissing(id, async () => {
      const { data } = await DioClient.instance.dio.get(path`/customers/${id}`);
      return Customer.fromJson(one(data));
    });
  }

  findByPhone(phone: string) {
    return quietly(async () => {
      const { data } = await DioClient.instance.dio.get('/customers/by-phone', { params: { phone } });
      return isObject(data) && isObject(data.data) ? Customer.fromJson(data.data) : undefined;
    });
  }

  async createCustomer(customer: Customer, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    const { data } = await DioClient.instance.dio.post(
      '/customers',
      Customer.toJson(customer),
      idempotent(idempotencyKey),
    );
    return Customer.fromJson(one(data));
  }

  async updateCustomer(customer: Customer, marketingConsentReobtained: boolean) {
    const { data } = await DioClient.instance.dio.put(path`/customers/${customer.id}`, {
      ...Customer.toJson(customer),
      marketing_consent_reobtained: marketingConsentReobtained || undefined,
    });
    return Customer.fromJson(one(data));
  }
}
