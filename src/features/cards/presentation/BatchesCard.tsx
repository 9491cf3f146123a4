/*
 * Lists the shipments in the order given, one BatchTile each, or a line saying there are none;
 * mayManage is only passed on. The batch ids serve as keys, so they must be unique.
 */
import localShipping from 'icon:local_shipping';
import type { CardBatchInfo } from '~/domain/entities/CardBatchInfo';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { BatchTile } from './BatchTile';

interface BatchesCardProps {
  batches: readonly CardBatchInfo[];
  mayManage: boolean;
}

export function BatchesCard({ batches, mayManage }: BatchesCardProps) {
  return (
    <SectionCard title="Sevkiyatlar" icon={localShipping}>
      {batches.length === 0 && <p>Henüz sevkiyat yok.</p>}
      {batches.map((batch) => (
        <BatchTile key={batch.id} batch={batch} mayManage={mayManage} />
      ))}
    </SectionCard>
  );
}
