import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame } from '~/core/data/merge';
import { StateError } from '~/core/utils/errors';
import { fieldsTold, overtakenText } from '~/domain/changes/overtakenText';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { type PaymentChanges, withPayment } from './PaymentChanges';

export const AMOUNTS_WITHHELD = 'Ödeme ekranı «Tutarları görme» yetkisi ister. Yetki için işletme sahibinize başvurun.';

/**
 * Writes what somebody enters on the page of one order's payment on top of the order as it stands then. Two members may
 * take money for the same order: what a colleague has changed meanwhile is told before it is written over.
 */
export class PaymentRecorder {
  readonly #orders: ServiceOrderRepository;
  /**
   * The order with every set of amounts that the member knows of, or has sent: its reply may have been lost. First as
   * it was when he was last told of it.
   */
  readonly #known: KnownVersions<PricedOrder>;

  constructor(orders: ServiceOrderRepository, known: KnownVersions<PricedOrder>) {
    this.#orders = orders;
    this.#known = known;
  }

  save(changes: PaymentChanges): Promise<ServiceOrder> {
    return this.#orders.changeOrder(this.#known[0].id, (current) => {
      if (!ServiceOrder.isPriced(current)) throw new StateError(AMOUNTS_WITHHELD);
      const { openAccount, ...entered } = changes;
      const overtaken = (Object.keys(entered) as (keyof typeof entered)[]).filter((field) => {
        // Where two members have come to the same total, each has taken money, and one payment would be gone.
        const expected = field === 'paidAmount' ? this.#known : [...this.#known, entered];
        return !expected.some((known) => isSame(known[field], current[field]));
      });
      const news = fieldsTold(ServiceOrder.fieldNames, new Set(overtaken), current, this.#known[0]!);
      const edited = withPayment(current, changes);
      this.#known.unshift(current);
      if (news.length > 0) throw new StateError(overtakenText(news));
      this.#known.push(edited);
      return edited;
    });
  }
}
