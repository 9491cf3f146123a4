import { useState } from 'react';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { ServiceOrder, SharedHistoryPool } from '~/domain/entities/ServiceOrder';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';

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
      <Text size={13} color={rvTokens.textMuted} dataKey="order-shared-history-pool">
        {outcomes[order.sharedHistoryPool]}
      </Text>
    </>
  );
}

function SharedHistoryExcludedTile({ order }: { order: ServiceOrder }) {
  const context = useAppContext();
  const [saving, setSaving] = useState(false);
  /** What was tapped. It stands until the order comes anew, so that the switch never jumps back in between. */
  const [chosen, setChosen] = useState<boolean>();
  const [shown, setShown] = useState(order);
  if (shown !== order) {
    setShown(order);
    if (!saving) setChosen(undefined);
  }

  const save = async (sharedHistoryExcluded: boolean) => {
    setChosen(sharedHistoryExcluded);
    setSaving(true);
    try {
      const orders = context.container.read(serviceOrderRepositoryProvider);
      await orders.updateOrder({ ...order, sharedHistoryExcluded }, order);
      bumpDataVersion(context);
    } catch (error) {
      setChosen(undefined);
      showAppSnack(context, `Kaydedilemedi. ${errorText(error)}`, 'error');
    } finally {
      setSaving(false);
    }
  };
  return (
    <SwitchTile
      flush
      title="Bu işi ortak geçmişte gizle"
      subtitle="Yalnız bu iş emri için geçerli."
      value={chosen ?? order.sharedHistoryExcluded}
      onChanged={(excluded) => void save(excluded)}
      enabled={!saving}
      dataKey="order-shared-history-excluded"
    />
  );
}
