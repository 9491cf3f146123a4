import { SupplierCard } from '~/domain/entities/SupplierCard';
import type { SupplierOrderSupplier } from '~/domain/entities/SupplierOrder';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { supplierOrderWhatsAppText } from '../supplierTexts';
import classes from './OrderSupplierCard.module.css';
import { SupplierContactButtons } from './SupplierContactButtons';

interface OrderSupplierCardProps {
  supplier: SupplierOrderSupplier;
  /** Of the order that a message would be about. */
  reference: string;
}

/** Where the parts are to be fetched. */
export function OrderSupplierCard({ supplier, reference }: OrderSupplierCardProps) {
  const { name, phone, address } = supplier;
  const place = SupplierCard.place(supplier);
  return (
    <Card padding={14}>
      <Text weight={800}>{name}</Text>
      {place && <Note>{place}</Note>}
      {address && <Note>{address}</Note>}
      <div className={classes.contact}>
        <SupplierContactButtons
          name={name}
          phone={phone}
          message={supplierOrderWhatsAppText(reference)}
          keyPrefix="supplier-order"
        />
      </div>
    </Card>
  );
}
