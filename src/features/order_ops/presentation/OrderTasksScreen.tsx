/*
 * Lists the tasks of an order below a form for new ones. Both are drawn once the tasks have been
 * loaded.
 */
import checklistRtl from 'icon:checklist_rtl';
import { useAhead } from '~/core/data/useAhead';
import { usersProvider } from '~/features/providers/users';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { SkeletonList } from '~/ui/SkeletonList';
import { orderTasksProvider } from '../orderOpsProviders';
import { NewTaskForm } from './NewTaskForm';
import { TaskTile } from './TaskTile';

/** What there is to do on an order, and who does it. */
export function OrderTasksScreen({ orderId }: { orderId: string }) {
  // Nothing is taken back from this call, so the page depends on the tasks alone. If the people
  // cannot be loaded, the form still works and the task stays without an assignee.
  useAhead([usersProvider]);
  return (
    <LoadedPage title="Görevler" source={orderTasksProvider(orderId)} placeholder={<SkeletonList />}>
      {(tasks) => (
        <>
          <NewTaskForm orderId={orderId} />
          <SectionCard title="Görev Listesi" icon={checklistRtl}>
            {tasks.length === 0 && <p>Bu iş emrinde görev yok.</p>}
            <ul>
              {tasks.map((task) => (
                <TaskTile key={task.id} task={task} orderId={orderId} />
              ))}
            </ul>
          </SectionCard>
        </>
      )}
    </LoadedPage>
  );
}
