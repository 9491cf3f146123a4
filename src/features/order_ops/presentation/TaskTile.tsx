import { useContainer } from '~/core/container';
import { checkStep } from '~/core/data/checkStep';
import { writeOnTop } from '~/core/data/writeOnTop';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { OrderTask } from '~/domain/entities/OrderTask';
import { orderTaskStatusLabelTr } from '~/domain/enums/stateLabels';
import { taskStatusStyle } from '~/shared/statusStyles';
import { Button } from '~/ui/Button';
import { useChange } from '~/ui/saving/useChange';
import { taskPriorityLabelTr } from '../taskPriorities';
import { RecordTile } from './RecordTile';
import { StatusBadge } from './StatusBadge';

export function TaskTile({ task, orderId }: { task: OrderTask; orderId: string }) {
  const { id, title, status, assigneeName, priority, completedAt } = task;
  const ops = useContainer().read(orderOpsRepositoryProvider);
  const { saving, change } = useChange();
  const move = (to: string) => {
    const look = async () => (await ops.getTasks(orderId)).find((candidate) => candidate.id === id)?.status;
    const write = (now?: string) =>
      checkStep(now, { from: status, to }, orderTaskStatusLabelTr) ? undefined : () => ops.updateTask(id, to);
    change(() => writeOnTop(look, write));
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
