import { Text } from '~/ui/Text';
import { ORDER_RIGHT_NOTE } from '../canOrderParts';
import classes from './OrderRightNote.module.css';
import { supplierMuted } from './supplierMuted';

/** For members who may look, but not order. */
export function OrderRightNote({ dataKey }: { dataKey?: string }) {
  return (
    <div className={classes.note}>
      <Text {...supplierMuted()} dataKey={dataKey}>
        {ORDER_RIGHT_NOTE}
      </Text>
    </div>
  );
}
