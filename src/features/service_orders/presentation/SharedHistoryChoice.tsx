import { useState } from 'react';
import { useContainer } from '~/core/container';
import { errorText } from '~/core/utils/errorText';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { ServiceOrder, SharedHistoryPool } from '~/domain/entities/ServiceOrder';
import { answerOrder } from '~/features/providers/orders';
import { Note } from '~/ui/Note';
import { SwitchTile } from '~/ui/SwitchTile';
import { useChange } from '~/ui/saving/useChange';

const outcomes: Readonly<Record<SharedHistoryPool, string>> = {
  joins: 'Bu iş hazır ya da teslim edildiğinde anonim olarak ortak geçmişe katılır (işletme adı ve tutar olmadan).',
  hidden: 'Bu iş ortak geçmişte görünmez.',
  not_shared: 'Bu iş yürürlük öncesi kayıt; ortak geçmişte görünmüyor.',
};

/** Whether other workshops will see this job, without names or amounts, in the vehicle's history. */
export function SharedHistoryChoice({ order }: { order: ServiceOrder }) {
  return (
    <>
      <SharedHistoryExcludedTile order={order} />
      <Note faint dataKey="order-shared-history-pool">
        {outcomes[order.sharedHistoryPool]}
      </Note>
    </>
  );
}

function SharedHistoryExcludedTile({ order }: { order: ServiceOrder }) {
  const container = useContainer();
  const { saving, change } = useChange();
  /** What was tapped: it is shown before it has been saved. */
  const [chosen, setChosen] = useState(order.sharedHistoryExcluded);

  const choose = (sharedHistoryExcluded: boolean) => {
    setChosen(sharedHistoryExcluded);
    const write = async () => {
      const orders = container.read(serviceOrderRepositoryProvider);
      answerOrder(container, await orders.updateOrder({ ...order, sharedHistoryExcluded }, [order]));
    };
    void change(write, { failed: (error) => `Kaydedilemedi. ${errorText(error)}` });
  };
  return (
    <SwitchTile
      flush
      title="Bu işi ortak geçmişte gizle"
      subtitle="Yalnız bu iş emri için geçerli."
      value={saving ? chosen : order.sharedHistoryExcluded}
      onChanged={choose}
      enabled={!saving}
      dataKey="order-shared-history-excluded"
    />
  );
}
