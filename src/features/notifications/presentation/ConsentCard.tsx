import privacyTip from 'icon:privacy_tip';
import verifiedUser from 'icon:verified_user';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { Customer } from '~/domain/entities/Customer';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

/** Who gets the message, and whether they have agreed to get any. */
export function ConsentCard({ customer }: { customer?: Customer }) {
  const agreed = customer?.kvkkConsent;
  const tone = agreed ? SignalColor.green : SignalColor.amber;
  return (
    <Card color={tintedCard(tone, agreed ? 0.06 : 0.08)}>
      <ListTile
        icon={<Icon path={agreed ? verifiedUser : privacyTip} color={tone} />}
        title={<b>{agreed ? 'KVKK iletişim onayı mevcut' : 'KVKK iletişim onayı YOK — göndermeden önce onay alın'}</b>}
        subtitle={joined([customer?.fullName || '-', FormatUtils.phone(customer?.phone) || '-'], ' • ')}
      />
    </Card>
  );
}
