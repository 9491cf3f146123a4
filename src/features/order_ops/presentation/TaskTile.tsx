import { useContainer } from '~/core/container';
import { checkStep } from '~/core/data/checkStep';
import { useChange } from '~/core/data/useChange';
import { unlessDone } from '~/core/network/repeatLost';
import { SignalColor } from '~/core/theme/SignalColor';
import { taskStatusStyle } from '~/core/theme/statusStyles';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { OrderTask } from '~/domain/entities/OrderTask';
import { orderTaskStatusLabelTr } from '~/domain/enums/stateLabels';
import { Button } from '~/ui/Button';
import { taskPriorityLabelTr } from '../taskPriorities';
import { RecordTile } from './RecordTile';
import { StatusBadge } from './StatusBadge';

export function TaskTile({ task, orderId }: { task: OrderTask; orderId: string }) {
  const { id, title, status, assigneeName, priority, completedAt } = task;
  const ops = useContainer().read(orderOpsRepositoryProvider);
  const { saving, change } = useChange();
  const move = (to: string) => {
    const isThere = async () => {
      const now = (await ops.getTasks(orderId)).find((candidate) => candidate.id === id)?.status;
      return checkStep(now, { from: status, to }, orderTaskStatusLabelTr);
    };
    change(() => unlessDone(isThere, () => ops.updateTask(id, to)));
  };
  return (
    <RecordTile
      title={title}
      status={<StatusBadge status={taskStatusStyle(status)} label={orderTaskStatusLabelTr(status)} />}
      details={[
        assigneeName,
        taskPriorityLabelTr(priority),
        completedAt && `Bitti: ${FormatUtils.dateTime(completedAt)}`,
      ]}
    >
      {OrderTask.isOpen(task) && (
        <>
          {status !== 'started' && (
            <Button variant="text" enabled={!saving} onPressed={() => move('started')}>
              Başlat
            </Button>
          )}
          <Button variant="text" enabled={!saving} onPressed={() => move('completed')}>
            Tamamla
          </Button>
          <Button variant="text" color={SignalColor.red} enabled={!saving} onPressed={() => move('canceled')}>
            İptal
          </Button>
        </>
      )}
    </RecordTile>
  );
}
