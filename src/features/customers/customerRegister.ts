import { digitsOf } from '~/core/utils/digitsOf';
import { searchForm } from '~/core/utils/searchForm';
import type { Customer } from '~/domain/entities/Customer';

/** A customer, and the names that the register sorts and searches by. */
export interface RegisterEntry {
  readonly customer: Customer;
  readonly name: string;
  readonly sought: string;
}

/** "I" and "İ" both become "i", whatever language the phone speaks. */
const lower = (text: string) => text.replaceAll('İ', 'i').toLowerCase();

/** By name, in the order of the character codes: "ö" comes after "z". */
export function customerRegister(customers: readonly Customer[]): RegisterEntry[] {
  return customers
    .map((customer) => ({ customer, name: lower(customer.fullName), sought: searchForm(customer.fullName) }))
    .sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name));
}

/** Those whose name holds the text, or whose phone numbers hold its digits, with or without the country. */
export function searchRegister(register: readonly RegisterEntry[], text: string): readonly RegisterEntry[] {
  const typed = searchForm(text);
  const digits = digitsOf(text).slice(-10);
  return register.filter(({ customer: { phone, secondaryPhone = '' }, sought }) => {
    return sought.includes(typed) || (digits && digitsOf(phone + secondaryPhone).includes(digits));
  });
}
