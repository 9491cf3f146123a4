import { StateController } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { searchForm } from '~/core/utils/searchForm';
import type { Customer } from '~/domain/entities/Customer';
import { givenName } from '~/domain/entities/customerName';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { DelayedLookup } from './DelayedLookup';
import type { IntakeTexts } from './IntakeTexts';

interface CustomerMatchState {
  readonly customer?: Customer;
  /** These texts came with the customer and go with them. */
  readonly filledName?: boolean;
  readonly filledPhone?: boolean;
  /** Why nobody was found: the server could not be asked. */
  readonly failure?: unknown;
}

/** A number counts by its last ten digits, however it is written. */
function phoneTail(phone = ''): string {
  const digits = digitsOf(phone);
  return digits.length < 10 ? '' : digits.slice(-10);
}

/** Whether who is typed in, or has booked, is somebody else than the customer. The number tells, where both are known. */
export function isSomebodyElse(
  { fullName, phone, secondaryPhone }: Customer,
  typed: { readonly name: string; readonly phone: string },
): boolean {
  const tails = [phone, secondaryPhone].map(phoneTail).filter(Boolean);
  const typedTail = phoneTail(typed.phone);
  if (typedTail && tails.length > 0) return !tails.includes(typedTail);
  const registered = givenName(fullName);
  return typed.name !== '' && registered !== '' && searchForm(typed.name) !== searchForm(registered);
}

/** The registered customer who gets the new vehicle: found by the typed phone number, or known from the start. */
export class CustomerMatch extends StateController<CustomerMatchState> {
  readonly #customers: CustomerRepository;
  readonly #texts: IntakeTexts;
  readonly #lookup = new DelayedLookup(
    () => this.#ask(),
    (found) => {
      if (found.customer) this.#take(found.customer);
      else this.state = found;
    },
  );
  #dismissed = '';
  /** Whom the page was opened for. */
  #preselected: Customer | undefined;
  #preselecting: Promise<void> | undefined;

  constructor(customers: CustomerRepository, texts: IntakeTexts) {
    super({});
    this.#customers = customers;
    this.#texts = texts;
  }

  /** Takes whom the page was opened for, unless somebody else is typed in before the server has told who that is. */
  preselect(id: string): Promise<void> {
    this.#preselecting = this.#findPreselected(id);
    return this.#preselecting;
  }

  /** The next vehicle is theirs, too. */
  takePreselected(): void {
    const customer = this.#preselected;
    if (!customer) return;
    this.#texts.fill({ name: customer.fullName, phone: customer.phone });
    this.state = { customer, filledName: true, filledPhone: true };
  }

  /** Whether the member has said that somebody else is registered with the typed number. */
  get isDismissed(): boolean {
    return this.#dismissed !== '' && this.#dismissed === phoneTail(this.#texts.phone.text);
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

  /** Waits until it is known, and asks once again after a failure. */
  async settle(): Promise<void> {
    await Promise.all([this.#lookup.settle(), this.#preselecting]);
    if (this.state.failure) await this.#lookup.repeat();
  }

  /** For another intake, with the number that somebody else is known to have as well, if there is one. */
  reset(sharedPhone?: string): void {
    this.#lookup.cancel();
    this.#dismissed = phoneTail(sharedPhone);
    this.state = {};
  }

  override dispose(): void {
    this.#lookup.cancel();
    super.dispose();
  }

  async #findPreselected(id: string): Promise<void> {
    const customer = await this.#customers.getCustomer(id);
    const { name, phone } = this.#texts.trimmed;
    if (!customer || name || phone) return;
    this.#preselected = customer;
    this.takePreselected();
  }

  async #ask(): Promise<CustomerMatchState> {
    const typed = this.#texts.phone.text;
    try {
      const found = await this.#customers.findByPhone(typed);
      // To some members the server tells no numbers, not even the one that they know.
      return { customer: found && { ...found, phone: found.phone || typed } };
    } catch (failure) {
      return { failure };
    }
  }

  #take(customer: Customer): void {
    const { name } = this.#texts;
    const { fullName } = customer;
    // A draft that was left holds the name that came with the customer.
    const filledName = fullName !== '' && ['', fullName].includes(name.text.trim());
    if (filledName) name.text = fullName;
    this.state = { customer, filledName };
  }

  #clear(): void {
    const { filledName, filledPhone } = this.state;
    this.#texts.fill({ name: filledName ? '' : undefined, phone: filledPhone ? '' : undefined });
    this.state = {};
  }
}
