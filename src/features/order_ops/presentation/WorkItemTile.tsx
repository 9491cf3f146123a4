import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { useSave } from '~/ui/saving/useSave';
import type { OrderWork } from '../OrderWork';
import { editMeasurements } from './editMeasurements';
import { RecordTile } from './RecordTile';
import classes from './WorkItemTile.module.css';

const steps = new Map([
  ['planned', { next: 'in_progress', label: 'Başlat' }],
  ['in_progress', { next: 'done', label: 'Tamamla' }],
]);

export function WorkItemTile({ item, work }: { item: OrderWorkItem; work: OrderWork }) {
  const { id, name, quantity, unit, total, status, statusLabel, measurements } = item;
  const context = useAppContext();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const { saving, save } = useSave();
  const isCancelled = OrderWorkItem.isCancelled(item);
  const step = steps.get(status);
  const title = joined([name, quantity > 1 && quantity], ' × ');

  const move = (to: string) => {
    const write = async () => {
      await work.setStatus(item, to);
      return work.applyTotal();
    };
    void save(write, { done: (news) => news, changesData: false, failed: errorText });
  };

  return (
    <RecordTile
      title={isCancelled ? <s>{title}</s> : title}
      status={<span className={classes.status}>{statusLabel}</span>}
      details={[
        unit,
        RolePermissions.seesAmounts(access) && total !== undefined && FormatUtils.tl(total),
        measurements.length > 0 && `${measurements.length} ölçüm`,
      ]}
    >
      {RolePermissions.canAddWorkItems(access) && !isCancelled && (
        <>
          {step && (
            <Button variant="text" enabled={!saving} onPressed={() => move(step.next)} dataKey={`advance-${id}`}>
              {step.label}
            </Button>
          )}
          <Button variant="text" onPressed={() => void editMeasurements(context, work, item)} dataKey={`measure-${id}`}>
            Ölçümler
          </Button>
          {status !== 'done' && (
            <Button variant="text" color={SignalColor.red} enabled={!saving} onPressed={() => move('cancelled')}>
              İptal
            </Button>
          )}
        </>
      )}
    </RecordTile>
  );
}
