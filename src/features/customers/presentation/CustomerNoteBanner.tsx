/*
 * Shows a customer's note in a card, with a line below it built from who updated it and when. It
 * watches the customer by id, so the banner appears once a customer with a note is there.
 */
import stickyNote from 'icon:sticky_note_2';
import { useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { customerProvider } from '~/features/providers/customers';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { noteStampLine } from '../noteStampLine';
import classes from './CustomerNoteBanner.module.css';

/** What the workshop has to remember about a customer. Nothing at all without a note. */
export function CustomerNoteBanner({ customerId }: { customerId: string }) {
  const { value: customer } = useWatch(customerProvider(customerId));
  // A note of blanks alone trims to an empty string, which is falsy like a missing note, so
  // neither leaves an empty card behind.
  const note = customer?.note?.trim();
  if (!note) return null;
  const stamp = noteStampLine(customer?.noteUpdatedBy, customer?.noteUpdatedAt);
  return (
    <Card padding={14} dataKey="customer-note-banner">
      <Row wrap={false} gap={10}>
        <Icon path={stickyNote} size={20} color={SignalColor.orange} />
        <div>
          <p className={classes.words}>
            <b>Müşteri notu: </b>
            {note}
          </p>
          {stamp && <Note>{stamp}</Note>}
        </div>
      </Row>
    </Card>
  );
}
