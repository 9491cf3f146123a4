/*
 * Shows the name, phones and consent of a vehicle's customer in a section. Loaded watches the
 * customer by id and hands it to Owner; a missing customer draws nothing, while a failure has a
 * title of its own.
 */
import person from 'icon:person';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Customer } from '~/domain/entities/Customer';
import { customerProvider } from '~/features/providers/customers';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';

/** Nothing at all for a vehicle without a customer. */
export const OwnerCard = ({ customerId }: { customerId: string }) => (
  <Loaded compact source={customerProvider(customerId)} placeholder={null} failedTitle="Müşteri yüklenemedi">
    {(customer) => customer && <Owner customer={customer} />}
  </Loaded>
);

/**
 * A missing first phone is shown as a dash, but the row for a second one is left out. Consent is
 * written out either way, so that its absence is seen too.
 */
function Owner({ customer: { fullName, phone, secondaryPhone, kvkkConsent } }: { customer: Customer }) {
  return (
    <SectionCard title="Müşteri" icon={person}>
      <InfoRow label="Ad Soyad" value={fullName} />
      <InfoRow label="Telefon" value={FormatUtils.phone(phone) || '-'} />
      {secondaryPhone && <InfoRow label="2. Telefon" value={FormatUtils.phone(secondaryPhone)} />}
      <InfoRow label="KVKK Onayı" value={kvkkConsent ? 'Var' : 'Yok'} />
    </SectionCard>
  );
}
