import { Note } from '~/ui/Note';
import { ORDER_RIGHT_NOTE } from '../canOrderParts';
import classes from './OrderRightNote.module.css';

/** For members who may look, but not order. */
export function OrderRightNote({ dataKey }: { dataKey?: string }) {
  return (
    <div className={classes.note}>
      <Note dataKey={dataKey}>{ORDER_RIGHT_NOTE}</Note>
    </div>
  );
}
