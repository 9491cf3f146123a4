/*
 * Shows how a vehicle stands in the workshop: its open orders as tiles, or a line that there are
 * none, and below them a note on the last visit. Both parts are worked out from the one list of
 * orders that Loaded hands over.
 */
import build from 'icon:build';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ordersProvider } from '~/features/providers/orders';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { OrderTile } from './OrderTile';

export const ServiceState = ({ vehicleId }: { vehicleId: string }) => (
  <Loaded compact source={ordersProvider(vehicleId)} placeholder={null} failedTitle="Servis durumu yüklenemedi">
    {(orders) => <State orders={orders} />}
  </Loaded>
);

function State({ orders }: { orders: readonly ServiceOrder[] }) {
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  // The first order is taken for the last visit, so this relies on the provider putting the newest
  // first. Without orders it is undefined and the note is left out. The note counts the whole
  // list: 1 open and 4 closed orders make 5.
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
