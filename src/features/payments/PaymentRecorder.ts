import { isSame } from '~/core/data/merge';
import { StateError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import type { ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { type PaymentChanges, withPayment } from './PaymentChanges';

type Entered = Exclude<keyof PaymentChanges, 'openAccount'>;

/** How each of them reads. */
const WORDS = Object.entries({
  laborAmount: ({ laborAmount }) => `İşçilik ${FormatUtils.tl(laborAmount)}`,
  partsAmount: ({ partsAmount }) => `Parça ${FormatUtils.tl(partsAmount)}`,
  discountAmount: ({ discountAmount }) => `İndirim ${FormatUtils.tl(discountAmount)}`,
  paidAmount: ({ paidAmount }) => `Ödenen ${FormatUtils.tl(paidAmount)}`,
  paymentMethod: ({ paymentMethod }) => `Ödeme yöntemi ${paymentMethod ? PaymentMethod[paymentMethod].label : '—'}`,
  paymentNote: ({ paymentNote = '' }) => `Ödeme notu «${paymentNote}»`,
} satisfies Record<Entered, (order: PricedOrder) => string>) as [Entered, (order: PricedOrder) => string][];

export const AMOUNTS_WITHHELD = 'Ödeme ekranı «Tutarları görme» yetkisi ister. Yetki için işletme sahibinize başvurun.';

/**
 * Writes what somebody enters on the page of one order's payment on top of the order as it stands then. Two members may
 * take money for the same order: what a colleague has changed meanwhile is told before it is written over.
 */
export class PaymentRecorder {
  readonly #orders: ServiceOrderRepository;
  readonly #orderId: string;
  /** The order with every set of amounts that the member knows of, or has sent: its reply may have been lost. */
  readonly #known: PricedOrder[];

  constructor(orders: ServiceOrderRepository, loaded: PricedOrder) {
    this.#orders = orders;
    this.#orderId = loaded.id;
    this.#known = [loaded];
  }

  save(changes: PaymentChanges): Promise<ServiceOrder> {
    return this.#orders.changeOrder(this.#orderId, (current) => {
      if (!ServiceOrder.isPriced(current)) throw new StateError(AMOUNTS_WITHHELD);
      const news = WORDS.filter(
        ([field]) =>
          changes[field] !== undefined &&
          ![...this.#known, changes].some((known) => isSame(known[field], current[field])),
      );
      const edited = withPayment(current, changes);
      this.#known.push(current);
      if (news.length > 0) {
        const told = news.map(([, words]) => words(current)).join(', ');
        throw new StateError(`Bu arada değişti: ${told}. Yazdığınızı kontrol edip yeniden kaydedin.`);
      }
      this.#known.push(edited);
      return edited;
    });
  }
}
