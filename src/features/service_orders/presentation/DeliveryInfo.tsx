import localShipping from 'icon:local_shipping';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { listedName } from '~/domain/entities/customerName';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';

/** Who fetched the vehicle, and when. */
export function DeliveryInfo({ order }: { order: ServiceOrder }) {
  const { deliveredToName = '', deliveredToPhone, actualDeliveryAt, deliveryNote } = order;
  const receiver = deliveredToPhone ? deliveredToName : listedName(deliveredToName);
  return (
    <SectionCard title="Teslim Bilgisi" icon={localShipping}>
      <InfoRow label="Teslim Alan" value={receiver || '-'} />
      <InfoRow label="Telefon" value={FormatUtils.phone(deliveredToPhone) || '-'} />
      <InfoRow label="Teslim Tarihi" value={FormatUtils.dateTime(actualDeliveryAt)} />
      {deliveryNote && <InfoRow label="Not" value={deliveryNote} />}
    </SectionCard>
  );
}
