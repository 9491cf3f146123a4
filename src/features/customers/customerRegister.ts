import { digitsOf } from '~/core/utils/digitsOf';
import { searchForm } from '~/core/utils/searchForm';
import type { Customer } from '~/domain/entities/Customer';

/** "I" and "İ" both become "i", whatever language the phone speaks. */
const lower = (text: string) => text.replaceAll('İ', 'i').toLowerCase();

/** By name, in the order of the character codes: "ö" comes after "z". */
function byName(customers: readonly Customer[]): Customer[] {
  return customers
    .map((customer) => ({ customer, name: lower(customer.fullName) }))
    .sort((a, b) => (a.name < b.name ? -1 : Number(a.name !== b.name)))
    .map(({ customer }) => customer);
}

/**
 * Finds those whose name holds a text, or whose phone numbers hold its digits, with or without the country. Only the
 * first search works out what it compares: most visits go without one.
 */
export function customerRegister(customers: readonly Customer[]): (text: string) => readonly Customer[] {
  const all = byName(customers);
  let names: readonly string[] | undefined;
  return (text) => {
    if (!text) return all;
    names ??= all.map(({ fullName }) => searchForm(fullName));
    const typed = searchForm(text);
    const digits = digitsOf(text).slice(-10);
    const hasPhone = ({ phone, secondaryPhone = '' }: Customer) => digitsOf(phone + secondaryPhone).includes(digits);
    return all.filter((customer, i) => names?.[i]?.includes(typed) || (digits && hasPhone(customer)));
  };
}
