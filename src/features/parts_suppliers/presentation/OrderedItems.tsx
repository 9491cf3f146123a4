import { joined } from '~/core/utils/joined';
import type { SupplierOrder } from '~/domain/entities/SupplierOrder';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { partsPrice } from '../supplierTexts';
import classes from './OrderedItems.module.css';

export function OrderedItems({ order: { items, total } }: { order: SupplierOrder }) {
  return (
    <Card padding={14}>
      <h2 className={classes.heading}>Kalemler</h2>
      <ul className={classes.items}>
        {items.map(({ name, partNumber, brand, quantity, unitPrice, lineTotal }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an order's lines have no ids and never change places
          <li key={i} className={classes.row}>
            <div className={classes.part}>
              <b>{name}</b>
              <Note>{joined([partNumber, brand, `${quantity} × ${partsPrice(unitPrice)}`])}</Note>
            </div>
            <b className={classes.amount}>{partsPrice(lineTotal)}</b>
          </li>
        ))}
      </ul>
      <div className={classes.row} data-key="supplier-order-total">
        <Text weight={800}>Toplam (KDV dahil)</Text>
        <span className={classes.amount}>
          <Text size={16} weight={800}>
            {partsPrice(total)}
          </Text>
        </span>
      </div>
    </Card>
  );
}
