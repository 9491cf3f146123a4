import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { AppClock } from '~/core/utils/AppClock';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { RolePermissions } from '~/core/utils/RolePermissions';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { BookingActionKind } from '~/domain/enums/BookingActionKind';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Text } from '~/ui/Text';
import { isUpcoming } from '../bookingLabels';
import { runBookingAction } from '../runBookingAction';
import classes from './BookingAgendaRow.module.css';
import { BookingDeadlineText } from './BookingDeadlineText';
import { BookingStateChip } from './BookingStateChip';

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' · ');

/** What can still be done about a booking. */
function actionsFor(item: AppointmentRequestItem, now: Temporal.Instant): BookingActionKind[] {
  if (item.slotState === 'requested') return ['confirm', 'decline'];
  return item.slotAt && isUpcoming(item, now) ? ['cancel'] : [];
}

export function BookingAgendaRow({ item }: { item: AppointmentRequestItem }) {
  const now = AppClock.now();
  const { id, customerName, customerPhone, plateDisplay, slotAt, slotState, confirmDeadlineAt } = item;
  const mayAnswer = useWatch(currentUserProvider, (user) => RolePermissions.canRespondAppointments(user?.access));
  const contact = joined(plateDisplay, customerPhone);
  const actions = mayAnswer ? actionsFor(item, now) : [];
  return (
    <Card padding={12} dataKey={`booking-agenda-row-${id}`}>
      <RvSplitWrap>
        <b className={classes.title}>{joined(slotAt && FormatUtils.time(slotAt), customerName)}</b>
        <BookingStateChip item={item} now={now} />
      </RvSplitWrap>
      <div className={classes.details}>
        {contact && (
          <Text size={13} color={rvTokens.textSecondary}>
            {contact}
          </Text>
        )}
        {slotState === 'requested' && confirmDeadlineAt && (
          <BookingDeadlineText requestId={id} deadline={confirmDeadlineAt} now={now} />
        )}
      </div>
      {actions.length > 0 && <Actions item={item} actions={actions} />}
    </Card>
  );
}

function Actions({ item, actions }: { item: AppointmentRequestItem; actions: readonly BookingActionKind[] }) {
  const context = useAppContext();
  const { saving, save } = useSave();
  const [chosen, setChosen] = useState<BookingActionKind>();
  const run = (kind: BookingActionKind) => {
    setChosen(kind);
    void runBookingAction(context, save, item, kind);
  };
  return (
    <div className={classes.actions}>
      {actions.map((kind) => (
        <Button
          key={kind}
          variant={kind === 'confirm' ? 'tonal' : 'outlined'}
          enabled={!saving}
          busy={saving && kind === chosen}
          onPressed={() => run(kind)}
          dataKey={`agenda-${item.id}-${kind}`}
        >
          {BookingActionKind[kind].label}
        </Button>
      ))}
    </div>
  );
}
