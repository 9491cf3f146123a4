/*
 * Heads a supplier's page with name, distance, address lines, description and contact buttons. It
 * loads nothing itself and shows the card it is given.
 */
import { SupplierCard } from '~/domain/entities/SupplierCard';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { SUPPLIER_GREETING } from '../supplierTexts';
import { SupplierContactButtons } from './SupplierContactButtons';
import classes from './SupplierHeader.module.css';

export function SupplierHeader({ supplier }: { supplier: SupplierCard }) {
  const { name, address, contactName, about, phone } = supplier;
  // Empty entries drop out, and `contactName &&` keeps a "Yetkili:" without a name from appearing.
  // The text of a line is also its key in the list below.
  const lines = [SupplierCard.place(supplier), address, contactName && `Yetkili: ${contactName}`].filter(Boolean);
  return (
    <Card padding={14}>
      <div className={classes.head}>
        <h2>{name}</h2>
        <b>{SupplierCard.distance(supplier)}</b>
      </div>
      {lines.map((line) => (
        <Note key={line}>{line}</Note>
      ))}
      {about && <p className={classes.about}>{about}</p>}
      <div className={classes.contact}>
        <SupplierContactButtons name={name} phone={phone} message={SUPPLIER_GREETING} keyPrefix="supplier-detail" />
      </div>
    </Card>
  );
}
