/*
 * Draws the card with a customer's name, consent and contact details. The one flag `kvkkConsent`
 * picks the colour, the icon and the wording together, so the three cannot contradict each other.
 */
import privacyTip from 'icon:privacy_tip';
import verifiedUser from 'icon:verified_user';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Customer } from '~/domain/entities/Customer';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { CustomerAvatar } from './CustomerAvatar';
import classes from './CustomerDetailScreen.module.css';

/**
 * The first phone keeps its row even when there is no number to format and shows "-" instead. The
 * second phone and the note are optional, and their rows are left out when they are empty.
 */
export function ContactCard({ customer }: { customer: Customer }) {
  const { fullName, phone, secondaryPhone, note, kvkkConsent } = customer;
  return (
    <Card padding={16}>
      <div className={classes.header}>
        <CustomerAvatar name={fullName} radius={28} />
        <div>
          <h2 className={classes.name}>{fullName}</h2>
          <p
            className={classes.consent}
            style={{ color: accentText(kvkkConsent ? SignalColor.green : SignalColor.amber) }}
          >
            <Icon path={kvkkConsent ? verifiedUser : privacyTip} size={16} />
            <span>{kvkkConsent ? 'KVKK onayı alındı' : 'KVKK onayı alınmadı'}</span>
          </p>
        </div>
      </div>
      <Divider height={24} />
      <InfoRow label="Telefon" value={FormatUtils.phone(phone) || '-'} />
      {secondaryPhone && <InfoRow label="İkinci Telefon" value={FormatUtils.phone(secondaryPhone)} />}
      {note && <InfoRow label="Not" value={note} />}
    </Card>
  );
}
