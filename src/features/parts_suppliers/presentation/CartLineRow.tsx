import bin from 'icon:delete';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import type { SupplierCartController } from '../SupplierCartController';
import { mostOf, type SupplierCartLine } from '../SupplierCartLine';
import { partsPrice } from '../supplierTexts';
import classes from './CartLineRow.module.css';
import { SupplierQuantityStepper } from './SupplierQuantityStepper';

interface CartLineRowProps {
  line: SupplierCartLine;
  cart: SupplierCartController;
  /** Not while the line is on its way to the supplier. */
  enabled: boolean;
}

export function CartLineRow({ line, cart, enabled }: CartLineRowProps) {
  const { productId, name, partNumber, unitPrice, quantity } = line;
  return (
    <li className={classes.row} data-key={`cart-line-${productId}`}>
      <div className={classes.part}>
        <b>{name}</b>
        <Note>{`${partNumber} · ${partsPrice(unitPrice)} / adet`}</Note>
      </div>
      <div className={classes.actions}>
        <SupplierQuantityStepper
          label={name}
          value={quantity}
          maximum={mostOf(line)}
          onChanged={(next) => cart.setQuantity(productId, next)}
          enabled={enabled}
          keyPrefix={`cart-${productId}`}
        />
        <IconButton
          icon={bin}
          tooltip="Listeden çıkar"
          enabled={enabled}
          onPressed={() => cart.remove(productId)}
          dataKey={`cart-remove-${productId}`}
        />
      </div>
    </li>
  );
}
