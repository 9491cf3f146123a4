import { StateController } from '~/core/container';
import type { Customer } from '~/domain/entities/Customer';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { DelayedLookup } from './DelayedLookup';
import type { IntakeTexts } from './IntakeTexts';

interface CustomerMatchState {
  readonly customer?: Customer;
  /** These texts came with the customer and go with them. */
  readonly filledName?: boolean;
  readonly filledPhone?: boolean;
}

/** A number counts by its last ten digits, however it is written. */
function phoneTail(phone = ''): string {
  const digits = phone.replace(/\D/g, '');
  return digits.length < 10 ? '' : digits.slice(-10);
}

/** The registered customer who gets the new vehicle: found by the typed phone number, or known from the start. */
export class CustomerMatch extends StateController<CustomerMatchState> {
  readonly #texts: IntakeTexts;
  readonly #lookup: DelayedLookup<Customer | undefined>;
  #dismissed = '';

  constructor(customers: CustomerRepository, texts: IntakeTexts) {
    super({});
    this.#texts = texts;
    this.#lookup = new DelayedLookup(
      () => customers.findByPhone(texts.phone.text),
      (customer) => customer && this.#take(customer),
    );
  }

  preselect(customer: Customer): void {
    this.#texts.fill({ name: customer.fullName, phone: customer.phone });
    this.state = { customer, filledName: true, filledPhone: true };
  }

  onPhoneChanged(): void {
    const tail = phoneTail(this.#texts.phone.text);
    this.#lookup.cancel();
    if (tail && tail === phoneTail(this.state.customer?.phone)) return;
    this.#clear();
    if (tail && tail !== this.#dismissed) this.#lookup.schedule();
  }

  /** It is somebody else: this number is not looked up again. */
  dismiss(): void {
    this.#dismissed = phoneTail(this.state.customer?.phone);
    this.#clear();
  }

  settle(): Promise<void> {
    return this.#lookup.settle();
  }

  /** Whoever was found stays. */
  stopLooking(): void {
    this.#lookup.cancel();
  }

  /** For the next vehicle. Only the customer whom the page was opened for stays. */
  startOver(): void {
    const { customer, filledPhone } = this.state;
    this.#lookup.cancel();
    this.state = {};
    if (customer && filledPhone) this.preselect(customer);
  }

  override dispose(): void {
    this.#lookup.cancel();
    super.dispose();
  }

  #take(customer: Customer): void {
    const { name } = this.#texts;
    const filledName = !name.text.trim() && customer.fullName !== '';
    if (filledName) name.text = customer.fullName;
    this.state = { customer, filledName };
  }

  #clear(): void {
    const { filledName, filledPhone } = this.state;
    this.#texts.fill({ name: filledName ? '' : undefined, phone: filledPhone ? '' : undefined });
    this.state = {};
  }
}
