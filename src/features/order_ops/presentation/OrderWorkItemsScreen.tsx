/*
 * Shows the work lines of an order with a form for new ones and their total. The outer component
 * watches the provider until there is an OrderWork, then hands that one object to the page. Form,
 * tiles and total all act on it, so the lines have a single owner.
 */
import checklist from 'icon:checklist';
import { useDeferredValue } from 'react';
import { useContainer, useController, useWatch } from '~/core/container';
import { useAhead } from '~/core/data/useAhead';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { orderProvider } from '~/features/providers/orders';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import type { OrderWork } from '../OrderWork';
import { orderWorkProvider } from '../orderWorkProvider';
import { NewWorkItemForm } from './NewWorkItemForm';
import { PreviousNote } from './PreviousNote';
import { WorkItemTile } from './WorkItemTile';
import { WorkTotal } from './WorkTotal';

/** The priced work of an order, and what it comes to. */
export function OrderWorkItemsScreen({ orderId }: { orderId: string }) {
  const container = useContainer();
  const source = orderWorkProvider(orderId);
  // PreviousNote reads the same order further down the page.
  useAhead([orderProvider(orderId)]);
  // React may finish urgent updates such as typing before it renders the deferred result.
  const { value: work, loading, error } = useDeferredValue(useWatch(source));
  // The value is asked for before loading and error, so a page that has its work stays up when
  // either is reported as well.
  if (work) return <WorkPage work={work} />;
  return (
    <Scaffold title="İş Kalemleri">
      {loading ? <CentredProgress /> : <ErrorRetry error={error} onRetry={() => container.invalidate(source)} />}
    </Scaffold>
  );
}

/**
 * A component of its own because useController needs an existing OrderWork and hooks cannot be
 * called conditionally.
 */
function WorkPage({ work }: { work: OrderWork }) {
  const { items } = useController(work);
  const access = useWatch(currentUserProvider, (user) => user?.access);
  // One saver for the form and the total, so both report to the same saving state.
  const saver = useSave();
  // Adding lines and seeing amounts are separate rights, so one can be granted without the other.
  return (
    <Scaffold title="İş Kalemleri" contentWidth={640}>
      {RolePermissions.canAddWorkItems(access) && <NewWorkItemForm work={work} saver={saver} />}
      <SectionCard title="Kalemler" icon={checklist}>
        {items.length === 0 && <p>Bu iş emrinde henüz kalem yok.</p>}
        <ul>
          {items.map((item) => (
            <WorkItemTile key={item.id} item={item} work={work} />
          ))}
        </ul>
      </SectionCard>
      {RolePermissions.seesAmounts(access) && <WorkTotal work={work} saver={saver} />}
      <PreviousNote orderId={work.orderId} />
    </Scaffold>
  );
}
