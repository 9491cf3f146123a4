import { StateController } from '~/core/container';
import type { SupplierOrderResult } from '~/domain/entities/SupplierOrder';
import type { SupplierPaymentMethod } from '~/domain/enums/supplierOrderStates';
import type { SupplierRepository } from '~/domain/repositories/SupplierRepository';
import { TextController } from '~/ui/form/TextController';
import type { SupplierCartGroup } from './groupSupplierCart';
import { isSupplierPayloadMismatch, supplierFailureText, supplierFieldError } from './supplierFailures';

interface SupplierRequestState {
  readonly paymentMethod?: SupplierPaymentMethod;
  /** Somebody wanted to send it without one. */
  readonly paymentMissing: boolean;
  readonly sending: boolean;
  readonly noteError?: string;
  readonly error?: string;
}

export const newSupplierOrderKey = (): string => `mob-parca-${crypto.randomUUID()}`;

/**
 * What goes to a supplier with the lines of the request list. It stays with them, so that whoever leaves the page after
 * a lost reply, comes back and sends again still gets one order.
 */
export class SupplierRequest extends StateController<SupplierRequestState> {
  readonly note = new TextController();
  /** Of an order that the server may have already. */
  #key: string | undefined;

  constructor() {
    super({ paymentMissing: false, sending: false });
  }

  readonly choosePayment = (paymentMethod: SupplierPaymentMethod): void => {
    this.#change({ paymentMethod, paymentMissing: false });
  };

  readonly onNoteChanged = (): void => {
    if (this.state.noteError) this.#change({ noteError: undefined });
  };

  /** None when it could not be sent; the state says why. */
  async send(
    suppliers: SupplierRepository,
    { supplierId, lines }: SupplierCartGroup,
  ): Promise<SupplierOrderResult | undefined> {
    const { paymentMethod, sending } = this.state;
    if (sending) return undefined;
    if (!paymentMethod) {
      this.#change({ paymentMissing: true });
      return undefined;
    }
    this.#change({ sending: true, paymentMissing: false, noteError: undefined, error: undefined });
    this.#key ??= newSupplierOrderKey();
    try {
      return await suppliers.createOrder({ supplierId, paymentMethod, note: this.note.text, lines }, this.#key);
    } catch (error) {
      if (isSupplierPayloadMismatch(error)) this.#key = undefined;
      const noteError = supplierFieldError(error);
      this.#change({ noteError, error: noteError ? undefined : supplierFailureText(error) });
      return undefined;
    } finally {
      this.#change({ sending: false });
    }
  }

  #change(changes: Partial<SupplierRequestState>): void {
    this.state = { ...this.state, ...changes };
  }
}
