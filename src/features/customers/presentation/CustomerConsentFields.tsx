/*
 * Draws the consent switches of the customer form and decides when a marketing consent needs a
 * further word. The state stays with the caller: every change goes out through `onChanged` as a
 * whole new `Consents`. `restoresMarketing` decides here whether the checkbox is shown, and the
 * form asks it again when sending.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Customer } from '~/domain/entities/Customer';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Note } from '~/ui/Note';
import { SwitchTile } from '~/ui/SwitchTile';

export interface Consents {
  readonly kvkk: boolean;
  readonly marketing: boolean;
  /** The customer had withdrawn the marketing consent and has given it again. */
  readonly marketingReobtained: boolean;
}

/** Whether saving would bring back a marketing consent that the customer has withdrawn. */
export function restoresMarketing(customer: Customer | undefined, { marketing }: Consents): boolean {
  // Needs an opt-out date, a stored consent that is off and a switch that is on. A new customer
  // has no opt-out date, so the answer is false for them.
  return customer?.marketingOptOutAt !== undefined && !customer.marketingConsent && marketing;
}

interface CustomerConsentFieldsProps {
  customer?: Customer;
  consents: Consents;
  onChanged: (consents: Consents) => void;
}

/**
 * Moving the marketing switch either way clears `marketingReobtained`. Otherwise a tick would
 * survive unseen while the checkbox is hidden, and switching off and on again would bring the
 * consent back without anybody confirming it anew.
 */
export function CustomerConsentFields({ customer, consents, onChanged }: CustomerConsentFieldsProps) {
  return (
    <div>
      <SwitchTile
        title="KVKK bilgilendirme onayı alındı"
        value={consents.kvkk}
        onChanged={(kvkk) => onChanged({ ...consents, kvkk })}
        flush
        dataKey="customer-kvkk"
      />
      <SwitchTile
        title="Yorum ricası ve kampanya onayı alındı"
        subtitle="Ayrı onaydır. Yoksa yorum hatırlatma e-postası gitmez, bakım hatırlatmasında hazır mesaj açılmaz."
        value={consents.marketing}
        onChanged={(marketing) => onChanged({ ...consents, marketing, marketingReobtained: false })}
        flush
        dataKey="customer-marketing"
      />
      {customer?.marketingOptOutAt && (
        <Note dataKey="customer-marketing-opt-out-note">
          {`Müşteri bu izni ${FormatUtils.longDate(customer.marketingOptOutAt)} tarihinde e-postadaki bağlantıyla geri aldı.`}
        </Note>
      )}
      {restoresMarketing(customer, consents) && (
        <CheckboxTile
          title="Müşteriden yeniden izin aldım"
          value={consents.marketingReobtained}
          onChanged={(marketingReobtained) => onChanged({ ...consents, marketingReobtained })}
          flush
          dataKey="customer-marketing-reobtained"
        />
      )}
    </div>
  );
}
