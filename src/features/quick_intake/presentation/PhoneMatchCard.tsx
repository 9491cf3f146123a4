import howToReg from 'icon:how_to_reg';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Customer } from '~/domain/entities/Customer';
import { givenName } from '~/domain/entities/customerName';
import { Button } from '~/ui/Button';
import { TintedNote } from './TintedNote';

interface PhoneMatchCardProps {
  customer: Customer;
  /** Without it, it is too late to choose somebody else. */
  onDismiss?: () => void;
}

export function PhoneMatchCard({ customer: { fullName, phone }, onDismiss }: PhoneMatchCardProps) {
  return (
    <TintedNote
      color={SignalColor.green}
      icon={howToReg}
      action={
        <Button
          variant="text"
          enabled={onDismiss !== undefined}
          onPressed={onDismiss}
          dataKey="intake-phone-match-dismiss"
        >
          Bu değil
        </Button>
      }
      dataKey="intake-phone-match"
    >
      Kayıtlı müşteri: {givenName(fullName) || FormatUtils.phone(phone) || fullName}. Yeni araç bu müşteriye eklenir.
    </TintedNote>
  );
}
