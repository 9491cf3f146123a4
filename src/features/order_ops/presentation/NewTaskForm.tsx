/*
 * Creates a task for an order with a title, a priority and, if wanted, an assignee from the active
 * users. On submit the task goes to a creator built with `createOrReplace`, which can also cancel
 * a task it made and judges by the title whether the next one is different. The user list is
 * watched, so the offered staff and the chosen assignee are worked out again at each render. The
 * form does not wait for that list: until it is there, a task can be created without an assignee.
 */
import add from 'icon:add';
import addTask from 'icon:add_task';
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { UserRole } from '~/domain/enums/UserRole';
import type { NewOrderTask } from '~/domain/repositories/OrderOpsRepository';
import { usersProvider } from '~/features/providers/users';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { ComingField } from '~/ui/ComingField';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import { orderTasksProvider } from '../orderOpsProviders';
import { taskPriorities } from '../taskPriorities';
import { areApart } from '../workNames';
import classes from './recordForm.module.css';

/**
 * The priority a new form starts with, goes back to after a save, and takes if the select reports
 * no value.
 */
const USUAL = 'normal';

export function NewTaskForm({ orderId }: { orderId: string }) {
  const container = useContainer();
  const ops = container.read(orderOpsRepositoryProvider);
  // One creator for the life of the form, so that a repeated attempt can be matched with the one
  // before it.
  const [create] = useState(() =>
    createOrReplace({
      // Reads the tasks at the moment of sending, so `createTask` gets the list as the provider
      // holds it then.
      create: (task: NewOrderTask) => ops.createTask(orderId, task, container.read(orderTasksProvider(orderId)).value),
      takeBack: ({ id }) => ops.updateTask(id, 'canceled'),
      // A change of priority or assignee alone leaves it the same task; the title has to differ.
      isOther: (sent, { title: next }) => areApart(sent.title, next),
    }),
  );
  const form = useForm();
  const title = useTextController();
  // The id as it was picked. What is shown and sent is `assigneeId`, which is undefined if that
  // user is no longer among the active ones.
  const [chosenId, setChosenId] = useState<string>();
  const [priority, setPriority] = useState(USUAL);
  const { value: users, loading, error } = useWatch(usersProvider);
  const { saving, save } = useSave();

  // Empty while the users are loading or could not be loaded, which leaves `assigneeId` undefined
  // as well.
  const staff = users?.filter(({ isActive }) => isActive) ?? [];
  // Whoever has left the workshop meanwhile is not chosen any more.
  const assigneeId = staff.find(({ id }) => id === chosenId)?.id;

  const submit = () => {
    if (!title.text.trim()) title.focus();
    // The selects have no controller, so each is passed as its value and setter. Priority adds the
    // value to return to, while the assignee goes back to none.
    const onSaved = emptyLater(title, [chosenId, setChosenId], [priority, setPriority, USUAL]);
    const write = async () => {
      const task = { title: title.text.trim(), priority, assigneeId };
      // Thrown inside the async `write`, so it reaches the user through `failed` and nothing is
      // sent.
      if (!task.title) throw new MessageError('Görev başlığı girin.');
      return create(task);
    };
    void save(write, { done: 'Görev oluşturuldu.', failed: errorText, onSaved });
  };

  // Users that are there win over a later loading state or error. Just without them does `loading`
  // decide between the placeholder and the retry, and the other fields remain usable beside
  // either.
  return (
    <SectionCard title="Yeni Görev" icon={addTask}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <TextField
          controller={title}
          label="Görev başlığı"
          hint="Örn. Ön tampon sökümü"
          autoCapitalize="sentences"
          dataKey="task-title"
        />
        {users && (
          <AppSelectField<string | undefined>
            label="Atanan kişi (opsiyonel)"
            value={assigneeId}
            items={[
              { value: undefined, label: '— Atanmadı —' },
              ...staff.map(({ id, fullName, role }) => ({ value: id, label: `${fullName} (${UserRole[role].label})` })),
            ]}
            onChanged={setChosenId}
            dataKey="task-assignee"
          />
        )}
        {!users &&
          (loading ? (
            <ComingField label="Atanan kişi (opsiyonel)" />
          ) : (
            <ErrorRetry compact title="Personel yüklenemedi" error={error} />
          ))}
        <AppSelectField
          label="Öncelik"
          value={priority}
          items={taskPriorities}
          onChanged={(value = USUAL) => setPriority(value)}
          dataKey="task-priority"
        />
        <Button type="submit" wide icon={add} enabled={!saving} dataKey="task-create">
          Görev Oluştur
        </Button>
      </Form>
    </SectionCard>
  );
}
