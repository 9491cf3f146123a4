import { type Container, StateController } from '~/core/container';
import { checkStep } from '~/core/data/checkStep';
import { createOrReplace } from '~/core/data/createOrReplace';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { isSame } from '~/core/data/merge';
import { writeInto } from '~/core/data/writeOnTop';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import type { NewWorkItem } from '~/domain/repositories/OrderOpsRepository';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import type { MeasurementField } from './measurementFields';
import { byCode, type MeasurementEdit, measurementsToSave } from './measurementsToSave';
import { areApart, isSameName } from './workNames';
import { followsWork, isUnpriced, workTotal } from './workTotal';

interface OrderWorkState {
  /** As the server has them; what was added here stands at the end. */
  readonly items: readonly OrderWorkItem[];
  /** The latest first. */
  readonly recentNames: readonly string[];
  /** The user enters the order's labour amount on the payment page, and nothing here changes it. */
  readonly isTotalManual: boolean;
  /** The order's labour amount, once it has been written from here. */
  readonly laborAmount?: number;
}

/** The priced work of one order while its page is open. What was begun there is finished after it has closed. */
export class OrderWork extends StateController<OrderWorkState> {
  readonly orderId: string;
  /** What the workshop does on vehicles of this kind. */
  readonly catalog: readonly WorkCatalogEntry[];
  readonly #container: Container;
  /** The order's labour amount as the member knows it: what the work comes to, or what somebody has entered by hand. */
  #known: number | undefined;
  readonly #create: (item: NewWorkItem) => Promise<OrderWorkItem>;
  /** The last attempt to add something may have done so all the same. */
  #hasFailed = false;

  constructor(
    container: Container,
    orderId: string,
    loaded: Pick<OrderWorkState, 'items' | 'recentNames' | 'laborAmount'> & { catalog: readonly WorkCatalogEntry[] },
  ) {
    const { items, recentNames, catalog, laborAmount } = loaded;
    // What was agreed on at the counter stays. Where it could not be read, the next change looks once more.
    const isByHand = laborAmount !== undefined && !followsWork(items, laborAmount);
    super({ items, recentNames, isTotalManual: isByHand });
    this.#known = isByHand || laborAmount === workTotal(items) ? laborAmount : undefined;
    this.orderId = orderId;
    this.catalog = catalog;
    this.#container = container;
    this.#create = createOrReplace({
      create: (item) => this.#ops.addWorkItem(orderId, item, this.state.items),
      takeBack: ({ id }) => this.#ops.updateWorkItem(id, { status: 'cancelled' }),
      isOther: (sent, { name: next }) => areApart(sent.name, next),
    });
  }

  get #ops() {
    return this.#container.read(orderOpsRepositoryProvider);
  }

  /** What the work comes to, without what was cancelled. */
  get total(): number {
    return workTotal(this.state.items);
  }

  async add(item: NewWorkItem): Promise<void> {
    const mayLackOne = this.#hasFailed;
    this.#hasFailed = true;
    const added = await this.#create(item);
    this.#hasFailed = false;
    const stored = mayLackOne ? await this.#ops.getWorkItems(this.orderId).catch(() => undefined) : undefined;
    const { items, recentNames } = this.state;
    const isKnown = recentNames.some((name) => isSameName(name, item.name));
    this.#change({
      items: stored ?? [...items.filter(({ id }) => id !== added.id), added],
      recentNames: isKnown ? recentNames : [item.name, ...recentNames],
    });
  }

  setStatus(seen: OrderWorkItem, status: string): Promise<void> {
    return writeInto(
      [OrderWork, seen.id],
      () => this.#read(seen),
      (current) => {
        this.#replace(current);
        const isThere = checkStep(current.status, { from: seen.status, to: status }, () => current.statusLabel);
        if (isThere) return undefined;
        return async () => this.#replace(await this.#ops.updateWorkItem(seen.id, { status }));
      },
    );
  }

  /** Saves what was changed in the measurements of an item. */
  measure(
    item: OrderWorkItem,
    fields: readonly MeasurementField[],
    { known, edited }: Omit<MeasurementEdit, 'current'>,
  ): Promise<void> {
    return writeInto(
      [OrderWork, item.id],
      () => this.#read(item),
      (current) => {
        const stored = current.measurements;
        const measurements = measurementsToSave(fields, { current: byCode(stored), known, edited });
        if (isSame(byCode(stored), byCode(measurements))) return this.#replace(current);
        return async () => this.#replace(await this.#ops.updateWorkItem(item.id, { measurements }));
      },
    );
  }

  setTotalManual(isTotalManual: boolean): void {
    this.#change({ isTotalManual });
  }

  /**
   * Has the order's labour amount follow the work, unless somebody enters it by hand or may not change it. Puts it into
   * words where colleagues have a part in that: what is written over may have been agreed on.
   */
  async applyTotal(): Promise<string | undefined> {
    const user = this.#container.read(currentUserProvider);
    if (this.state.isTotalManual || !RolePermissions.canEditPayments(user?.access)) return undefined;
    try {
      const order = await this.#container.read(serviceOrderRepositoryProvider).findOrder(this.orderId);
      // Not before the order, whose amount may hold what a colleague has just added.
      const items = await this.#ops.getWorkItems(this.orderId);
      // Nobody writes over what he may not see.
      const former = order?.laborAmount;
      if (former === undefined) return undefined;
      const isSum = followsWork(items, former);
      const isOwnChange = isSum && former === this.#known && this.total === workTotal(items);
      this.#change({ items });
      if (!isSum) {
        if (isUnpriced(items)) return undefined;
        this.#mindByHand(former);
      }
      const laborAmount = await this.#ops.applyWorkTotal(this.orderId);
      bumpDataVersionRef(this.#container);
      this.#change({ laborAmount });
      this.#known = laborAmount;
      if (isOwnChange || former === laborAmount) return undefined;
      return `İşçilik tutarı ${FormatUtils.tl(former)} idi, ${FormatUtils.tl(laborAmount)} oldu.`;
    } catch (error) {
      throw new MessageError(`İşçilik tutarı güncellenemedi. ${errorText(error)}`, { cause: error });
    }
  }

  /** What somebody has entered is written over only by whoever has seen it. */
  #mindByHand(laborAmount: number): void {
    if (laborAmount === this.#known) return;
    this.#known = laborAmount;
    this.setTotalManual(true);
    throw new MessageError(`Bu arada başka tutar girilmiş: ${FormatUtils.tl(laborAmount)}`);
  }

  /** As it stands by now. */
  async #read(item: OrderWorkItem): Promise<OrderWorkItem> {
    const items = await this.#ops.getWorkItems(this.orderId);
    return items.find(({ id }) => id === item.id) ?? item;
  }

  #replace(changed: OrderWorkItem): void {
    this.#change({ items: this.state.items.map((item) => (item.id === changed.id ? changed : item)) });
  }

  #change(changes: Partial<OrderWorkState>): void {
    this.state = { ...this.state, ...changes };
  }
}
