import { StateError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { type PaymentAmount, type PaymentChanges, withPayment } from './PaymentChanges';

const NAMES = Object.entries({
  laborAmount: 'İşçilik',
  partsAmount: 'Parça',
  discountAmount: 'İndirim',
  paidAmount: 'Ödenen',
} satisfies Record<PaymentAmount, string>) as [PaymentAmount, string][];

export const AMOUNTS_WITHHELD = 'Ödeme ekranı «Tutarları görme» yetkisi ister. Yetki için işletme sahibinize başvurun.';

/**
 * Writes what somebody enters on the page of one order's payment on top of the order as it stands then. Two members may
 * take money for the same order: an amount that a colleague has changed meanwhile is told before it is written over.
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
      const news = NAMES.filter(
        ([amount]) => changes[amount] !== undefined && !this.#known.some((order) => order[amount] === current[amount]),
      );
      const edited = withPayment(current, changes);
      this.#known.push(current);
      if (news.length > 0) {
        const told = news.map(([amount, name]) => `${name} ${FormatUtils.tl(current[amount])}`).join(', ');
        throw new StateError(`Bu arada başka tutar girilmiş: ${told}. Yazdığınızı kontrol edip yeniden kaydedin.`);
      }
      this.#known.push(edited);
      return edited;
    });
  }
}
