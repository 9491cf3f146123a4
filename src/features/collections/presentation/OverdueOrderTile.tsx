/*
 * Shows one overdue order with its amount and terms, and starts the work on it: changing its
 * dates, recording a reminder, opening the order. Editing goes through EditCollectionDialog, whose
 * result is saved here. A reminder is sent first, and its answer then decides between
 * ReminderDialog and a snack that leads to writing a message by hand. Both kinds of saving are run
 * from the tile, so they do not depend on a dialog staying open.
 */
import assignment from 'icon:assignment';
import editCalendar from 'icon:edit_calendar';
import notifications from 'icon:notifications';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useToday } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import { collectionsRepositoryProvider } from '~/data/providers/collectionsRepositoryProvider';
import { listedName } from '~/domain/entities/customerName';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import type { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import classes from './CollectionsScreen.module.css';
import { EditCollectionDialog } from './EditCollectionDialog';
import { ReminderDialog } from './ReminderDialog';

export function OverdueOrderTile({ order }: { order: OverdueOrderSummary }) {
  // Read here and passed on, because termsOf is a plain function and cannot call a hook.
  const today = useToday();
  const context = useAppContext();
  const { router, container } = context;
  const collections = container.read(collectionsRepositoryProvider);
  // Each its own: new dates are saved also while a reminder is on its way.
  const dates = useSave();
  const reminders = useSave();
  // The empty default lets the heading treat a missing name as text, both for listedName and for
  // joined.
  const { id, plate, customerName = '', remainingAmount } = order;
  // The right to see phone numbers decides about the name too: without it the heading shows what
  // listedName makes of the name.
  const seesPhones = useRight(RolePermissions.canSeeCustomerPhone);

  const edit = () => {
    // The order as it stood when the button was pressed. It goes to the repository next to the
    // edited one, so it must be the untouched prop and not the dialog's result.
    const known: KnownVersions<OverdueOrderSummary> = [order];
    // The save starts in the callback that receives the edited order. It runs through `dates`,
    // which is why the edit button is the one that shows busy.
    void router.show<OverdueOrderSummary>(<EditCollectionDialog order={order} />, (edited) =>
      dates.save(() => collections.updateCollection(edited, known), {
        done: 'Tahsilat bilgisi güncellendi.',
        failed: errorText,
      }),
    );
  };
  // Runs once the reminder is recorded, so neither way out of here may send it again. An empty
  // message counts as none, just like a missing one.
  const passOn = (reminder: PaymentReminderResult) => {
    if (reminder.suggestedMessage) {
      void router.show(<ReminderDialog page={context} order={order} reminder={reminder} />);
      return;
    }
    showAppSnack(context, 'Hatırlatma kaydedildi, ama hazır mesaj gelmedi.', 'info', {
      actionLabel: 'Mesaj yaz',
      // The query is appended outside the inner `path` template, which therefore builds only the
      // part with the id.
      onAction: () => void router.push(`${path`/orders/${id}/notify`}?template=paymentReminder`),
    });
  };
  // `passOn` is given as `onSaved`, so the dialog or the snack waits for the server's answer. A
  // failure is put into words by errorText instead.
  const remind = () => reminders.save(() => collections.sendReminder(order), { failed: errorText, onSaved: passOn });

  return (
    <div className={classes.order}>
      <RvSplitWrap>
        <b>{joined([plate, seesPhones ? customerName : listedName(customerName)], ' — ')}</b>
        <span className={classes.amount} style={{ color: accentText(SignalColor.red) }}>
          {FormatUtils.tl(remainingAmount)}
        </span>
      </RvSplitWrap>
      <Note faint>{termsOf(order, today)}</Note>
      <div className={classes.actions}>
        <Button
          variant="text"
          icon={editCalendar}
          busy={dates.saving}
          onPressed={edit}
          dataKey={`collection-edit-${id}`}
        >
          Vade Düzenle
        </Button>
        <Button variant="text" icon={notifications} onPressed={() => void remind()} dataKey={`collection-remind-${id}`}>
          Hatırlat
        </Button>
        <Button variant="text" icon={assignment} onPressed={() => void router.push(path`/orders/${id}`)}>
          İş Emri
        </Button>
      </div>
    </div>
  );
}

/**
 * Leaves out whatever the order lacks: with no due date, no promise and two reminders it reads "2
 * hatırlatma". A count of 0 adds nothing.
 */
function termsOf(order: OverdueOrderSummary, today: Temporal.PlainDate): string {
  const { dueDate, promisedPaymentDate, reminderCount } = order;
  // Taken off FormatUtils and called bare, so neither function may rely on `this`.
  const { date, relativeDays } = FormatUtils;
  const terms = [
    dueDate && `Vade: ${date(dueDate)} (${relativeDays(dueDate, today)})`,
    promisedPaymentDate && `Söz: ${date(promisedPaymentDate)}`,
    reminderCount > 0 && `${reminderCount} hatırlatma`,
  ];
  return joined(terms);
}
