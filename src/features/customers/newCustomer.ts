import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';

/** For a form in which a new customer is typed. What is corrected after a lost reply changes the one that was made. */
export function newCustomer(container: Container): CreateOnce<Customer, Customer> {
  const customers = container.read(customerRepositoryProvider);
  return new CreateOnce({
    create: ({ secondaryPhone, note, ...typed }, idempotencyKey) => {
      const customer = { ...typed, secondaryPhone: secondaryPhone || undefined, note: note || undefined };
      return customers.createCustomer(customer, { idempotencyKey });
    },
    update: (made, typed, known) => customers.updateCustomer({ ...made, ...typed, id: made.id }, false, known),
    isOther: (sent, { fullName, phone }) => sent.fullName !== fullName && sent.phone !== phone,
  });
}
