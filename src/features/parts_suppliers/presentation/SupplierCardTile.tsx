/*
 * Shows one supplier as a card to tap, with distance, place and product count, and with buttons to
 * get in touch. A tap on the card and the "Ürünler" button run the same `open`, which goes to the
 * supplier's own page by its id. The id is also part of the data keys, which keeps several tiles
 * on one page apart.
 */
import list from 'icon:list';
import { useRouter } from '~/core/router';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import { SupplierCard } from '~/domain/entities/SupplierCard';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { SUPPLIER_GREETING } from '../supplierTexts';
import classes from './SupplierCardTile.module.css';
import { SupplierContactButtons } from './SupplierContactButtons';

export function SupplierCardTile({ supplier }: { supplier: SupplierCard }) {
  const router = useRouter();
  // `productCount` may be undefined, and then no count is written; 0 is a known count and reads "0
  // ürün".
  const { id, name, phone, productCount } = supplier;
  const open = () => void router.push(path`/parts-suppliers/${id}`);
  return (
    <Card padding={14} onTap={open} label={name} dataKey={`supplier-card-${id}`}>
      <div className={classes.head}>
        <h3>{name}</h3>
        <b data-key={`supplier-distance-${id}`}>{SupplierCard.distance(supplier)}</b>
      </div>
      <Note>
        {joined([SupplierCard.place(supplier), productCount === undefined ? undefined : `${productCount} ürün`])}
      </Note>
      <div className={classes.actions}>
        <SupplierContactButtons name={name} phone={phone} message={SUPPLIER_GREETING} keyPrefix={`supplier-${id}`} />
        <Button variant="text" icon={list} label={`Ürünler: ${name}`} onPressed={open}>
          Ürünler
        </Button>
      </div>
    </Card>
  );
}
