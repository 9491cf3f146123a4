import { OrderPart } from '~/domain/entities/OrderPart';
import { linesBeside } from './linesBeside';

/** What the parts of an order come to beside its parts amount, as `linesBeside` has it. */
export const partsBeside = (parts: readonly OrderPart[], partsAmount: number | undefined) =>
  linesBeside(
    parts.map((part) => ({
      price: part.salePrice === undefined ? undefined : part.salePrice * part.quantity,
      isCharged: OrderPart.isSold(part),
    })),
    partsAmount,
  );
