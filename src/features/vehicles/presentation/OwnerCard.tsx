import person from 'icon:person';
import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { customerProvider } from '~/features/providers/customers';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';

/** Nothing at all for a vehicle without a customer, or while the customer is not known. */
export function OwnerCard({ customerId }: { customerId: string }) {
  const { value: customer } = useWatch(customerProvider(customerId));
  if (!customer) return null;
  const { fullName, phone, secondaryPhone, kvkkConsent } = customer;
  return (
    <SectionCard title="Müşteri" icon={person}>
      <InfoRow label="Ad Soyad" value={fullName} />
      <InfoRow label="Telefon" value={FormatUtils.phone(phone) || '-'} />
      {secondaryPhone && <InfoRow label="2. Telefon" value={FormatUtils.phone(secondaryPhone)} />}
      <InfoRow label="KVKK Onayı" value={kvkkConsent ? 'Var' : 'Yok'} />
    </SectionCard>
  );
}
