import build from 'icon:build';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ordersProvider } from '~/features/providers/orders';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { OrderTile } from './OrderTile';

/** Nothing at all while the orders are not known. */
export function ServiceState({ vehicleId }: { vehicleId: string }) {
  const { value: orders } = useWatch(ordersProvider(vehicleId));
  if (!orders) return null;
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  const [last] = orders;
  return (
    <SectionCard title="Servis Durumu" icon={build}>
      {active.map((order) => (
        <OrderTile key={order.id} order={order} flush />
      ))}
      {active.length === 0 && <Text color={rvTokens.textMuted}>Aktif iş emri yok.</Text>}
      {last && <Note faint>{`Son ziyaret: ${FormatUtils.date(last.intakeAt)} — toplam ${orders.length} kayıt`}</Note>}
    </SectionCard>
  );
}
