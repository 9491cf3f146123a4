/*
 * Shows a contact as a single green-tinted tile, with the name as title and the formatted phone
 * number above the place.
 */
import call from 'icon:call';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { JobPoolContact } from '~/domain/entities/JobPoolContact';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

/** How to reach the other side, once the two have agreed. */
export function LeadContactCard({ contact }: { contact: JobPoolContact }) {
  const { name, phone, address, district, city } = contact;
  const place = joined([address, district, city], ', ');
  // The subtitle needs pre-line, because HTML would otherwise collapse the line break between
  // phone and place into a space. The title falls back with || rather than ??, so an empty name is
  // replaced as well as a missing one.
  return (
    <Card color={tintedCard(SignalColor.green, 0.06)} dataKey="pool-contact-card">
      <ListTile
        icon={<Icon path={call} color={SignalColor.green} />}
        title={name || 'Karşı taraf'}
        subtitle={<span style={{ whiteSpace: 'pre-line' }}>{joined([FormatUtils.phone(phone), place], '\n')}</span>}
      />
    </Card>
  );
}
