import { digitsOf } from '~/core/utils/digitsOf';
import type { Customer } from '~/domain/entities/Customer';

/** A customer, and the name that the register sorts and searches by. */
export interface RegisterEntry {
  readonly customer: Customer;
  readonly name: string;
}

/** "I" and "İ" both become "i", whatever language the phone speaks. */
const lower = (text: string) => text.replaceAll('İ', 'i').toLowerCase();

/** By name, in the order of the character codes: "ö" comes after "z". */
export function customerRegister(customers: readonly Customer[]): RegisterEntry[] {
  return customers
    .map((customer) => ({ customer, name: lower(customer.fullName) }))
    .sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name));
}

/** Those whose name holds the text, or whose phone numbers hold its digits. */
export function searchRegister(register: readonly RegisterEntry[], text: string): readonly RegisterEntry[] {
  const sought = lower(text);
  const digits = digitsOf(text);
  return register.filter(({ customer: { phone, secondaryPhone = '' }, name }) => {
    return name.includes(sought) || (digits && digitsOf(phone + secondaryPhone).includes(digits));
  });
}
