/*
 * Shows one booking as a card with its time, customer, contact and state, and the answers that are
 * still possible. The member's right and the state of the booking together decide on the buttons.
 */
import { useNow } from '~/core/data/useNow';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { bookingActionsFor } from '../bookingLabels';
import { BookingActions } from './BookingActions';
import classes from './BookingAgendaRow.module.css';
import { BookingDeadlineText } from './BookingDeadlineText';
import { BookingStateChip } from './BookingStateChip';

export function BookingAgendaRow({ item }: { item: AppointmentRequestItem }) {
  // Chip, deadline and actions share this one moment, so they can't disagree about whether the
  // hour has passed.
  const now = useNow();
  const { id, customerName, customerPhone, plateDisplay, slotAt, slotState, confirmDeadlineAt } = item;
  // A hook, so it is called on each render and its result used further down, never inside a
  // condition.
  const mayAnswer = useRight(RolePermissions.canRespondAppointments);
  // Empty when neither plate nor phone is known, and then no note is drawn.
  const contact = joined([plateDisplay, FormatUtils.phone(customerPhone)]);
  // Without the right the list is empty, which hides the buttons altogether instead of disabling
  // them.
  const actions = mayAnswer ? bookingActionsFor(item, now) : [];
  return (
    <Card padding={12} dataKey={`booking-agenda-row-${id}`}>
      <RvSplitWrap>
        <b className={classes.title}>{joined([slotAt && FormatUtils.time(slotAt), customerName])}</b>
        <BookingStateChip item={item} now={now} />
      </RvSplitWrap>
      <div className={classes.details}>
        {contact && <Note>{contact}</Note>}
        {slotState === 'requested' && confirmDeadlineAt && (
          <BookingDeadlineText requestId={id} deadline={confirmDeadlineAt} now={now} />
        )}
      </div>
      {actions.length > 0 && <BookingActions item={item} actions={actions} dataKey={`agenda-${id}`} />}
    </Card>
  );
}
