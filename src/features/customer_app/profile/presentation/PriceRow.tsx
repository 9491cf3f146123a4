import classes from './PriceRow.module.css';

interface PriceRowProps {
  label: string;
  note?: string;
  value: string;
}

/** What something costs. A price that does not fit beside its name stands below it. */
export const PriceRow = ({ label, note, value }: PriceRowProps) => (
  <div className={classes.row}>
    <div className={classes.label}>
      <p>{label}</p>
      {note && <p className={classes.note}>{note}</p>}
    </div>
    <b className={classes.value}>{value}</b>
  </div>
);
