/*
 * Draws one due reminder as a tile: vehicle and type, how many days are left, when it is due,
 * whether the customer agreed to messages, and what can be done about it. The wording of the dates
 * comes from reminderTexts. Sending the message and marking the reminder as notified are separate
 * steps, so opening WhatsApp leaves the count of notifications as it was.
 */
import block from 'icon:block';
import chat from 'icon:chat';
import check from 'icon:check';
import contentCopy from 'icon:content_copy';
import markEmailRead from 'icon:mark_email_read';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { reminderRepositoryProvider } from '~/data/providers/reminderRepositoryProvider';
import { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import { reminderTypeLabelTr } from '~/domain/enums/reminderTypes';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Note } from '~/ui/Note';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { useChange } from '~/ui/saving/useChange';
import { daysLeftLabel, dueLine } from '../reminderTexts';
import classes from './ReminderTile.module.css';

/** One entry of the list of what is due. */
export function ReminderTile({ reminder }: { reminder: MaintenanceReminder }) {
  // The default of 0 for daysLeft serves only the colour: -3 is red, 0 and a missing value are
  // orange. The label is made from the reminder itself, so a missing value gives an empty label
  // and not "Bugün".
  const { id, type, plate = '', daysLeft = 0, customerCanMessage } = reminder;
  return (
    <div className={classes.tile}>
      <div className={classes.head}>
        <h3>
          {plate} — {reminderTypeLabelTr(type)}
        </h3>
        <span style={{ color: accentText(daysLeft < 0 ? SignalColor.red : SignalColor.orange) }}>
          {daysLeftLabel(reminder)}
        </span>
      </div>
      <Note>{dueLine(reminder)}</Note>
      {customerCanMessage !== undefined && <Consent id={id} given={customerCanMessage} />}
      <Actions reminder={reminder} />
    </div>
  );
}

/**
 * Shown only if customerCanMessage is true or false. An undefined consent gets no pill, since
 * neither answer is known.
 */
function Consent({ id, given }: { id: string; given: boolean }) {
  if (given) {
    return (
      <RvPill
        label="İleti izni var"
        color={SignalColor.green}
        icon={markEmailRead}
        dataKey={`reminder-consent-${id}`}
      />
    );
  }
  return (
    <>
      <RvPill label="İleti izni yok" color={SignalColor.amber} icon={block} dataKey={`reminder-consent-${id}`} />
      <Note dataKey={`reminder-no-consent-${id}`}>
        Bu müşteriden ticari ileti izni alınmamış. İzni müşteriden alıp müşteri kartında işaretlerseniz hazır mesaj
        açılır.
      </Note>
    </>
  );
}

/**
 * The two message buttons depend on canSendSuggestedMessage, while the button that marks the
 * reminder is there either way, so a customer reached by other means can be recorded too.
 */
function Actions({ reminder }: { reminder: MaintenanceReminder }) {
  const { id, suggestedMessage: message = '' } = reminder;
  const context = useAppContext();
  const { saving, change } = useChange();

  // The message goes in twice: inside the link, and as the text to copy if WhatsApp does not open.
  const openWhatsApp = () =>
    openExternalOrCopy(context, WhatsAppUtils.waUri(message), message, 'WhatsApp açılamadı; mesaj');

  const copy = () => copyWithNotice(context, message, 'Mesaj', { notice: 'Mesaj panoya kopyalandı.' });

  // The button is disabled while saving, which keeps a double tap from counting two notifications.
  const markNotified = () =>
    void change(() => context.container.read(reminderRepositoryProvider).markNotified(reminder), {
      done: 'Hatırlatma yapıldı olarak işaretlendi.',
    });

  return (
    <div className={classes.actions}>
      {MaintenanceReminder.canSendSuggestedMessage(reminder) && (
        <>
          <Button variant="text" icon={chat} onPressed={openWhatsApp} dataKey={`reminder-wa-${id}`}>
            WhatsApp
          </Button>
          <Button variant="text" icon={contentCopy} onPressed={copy} dataKey={`reminder-copy-${id}`}>
            Kopyala
          </Button>
        </>
      )}
      <Button variant="text" icon={check} enabled={!saving} onPressed={markNotified} dataKey={`reminder-done-${id}`}>
        Hatırlatıldı
      </Button>
    </div>
  );
}
