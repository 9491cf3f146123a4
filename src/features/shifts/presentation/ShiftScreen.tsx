/*
 * Chooses a card by the loaded status: the consent without a consent date, otherwise the open
 * shift or the offer to start one. The actions behind the cards live here and share one `save`,
 * while positions are sent through `useShiftLocation` with a state of their own. That hook also
 * starts and stops the pinger as the status changes; ending and revoking stop it directly as well,
 * without waiting for a new status.
 */
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { shiftLocationPingerProvider } from '../shiftLocationPingerProvider';
import { myShiftStatusProvider } from '../shiftProviders';
import { askLocationBeforeShift } from './askLocationBeforeShift';
import { LocationConsentCard } from './LocationConsentCard';
import { NoShiftCard } from './NoShiftCard';
import { OpenShiftCard } from './OpenShiftCard';
import classes from './ShiftScreen.module.css';
import { sayNext } from './sayNext';
import { useShiftLocation } from './useShiftLocation';

/** A member's own shift: its beginning, its end, and where they are meanwhile. */
export function ShiftScreen() {
  const context = useAppContext();
  const { container, messenger } = context;
  const shifts = container.read(shiftRepositoryProvider);
  const pinger = container.read(shiftLocationPingerProvider);
  const { saving, save } = useSave();
  // Begins with the task the pinger holds, so the text outlasts a visit to another page; stopping
  // the pinger clears it.
  const task = useTextController(pinger.taskContext);
  const { sending, sendNow, sendFirst } = useShiftLocation(task);

  const giveConsent = () =>
    void save(() => shifts.giveConsent(), {
      done: 'Açık rızanız kaydedildi. Artık İş Başı yapabilirsiniz.',
      failed: errorText,
    });

  // The question comes first, so the permission is settled by the time `sendFirst` looks at it.
  const start = async () => {
    await askLocationBeforeShift(context);
    await shifts.startShift();
  };
  const startAndTell = () => {
    // `sayNext` waits for a message that is on show, so an old one would delay the news of the
    // start.
    messenger.hide();
    void save(start, {
      failed: errorText,
      onSaved() {
        // The note about a declined permission may still be on show; a plain `done` text would not
        // wait for it.
        sayNext(context, 'İş Başı yapıldı — iyi çalışmalar!', 'success');
        sendFirst();
      },
    });
  };

  // The server comes first: if `endShift` fails, the pinger goes on for a shift that may still be
  // open, and the member can try again.
  const end = async () => {
    await shifts.endShift();
    await pinger.stop();
  };
  const endAndTell = () => void save(end, { done: 'İş Sonu yapıldı; konum paylaşımı durdu.', failed: errorText });

  // Revoking closes an open shift too, so the pinger has to stop here just as at the end of a
  // shift.
  const revoke = async () => {
    await shifts.revokeConsent();
    await pinger.stop();
  };
  const askAndRevoke = async () => {
    const isSure = await confirmDestructive(context, {
      title: 'Rızayı Geri Çek',
      message:
        'Açık vardiyanız varsa kapatılır ve konum paylaşımı kesin olarak durur. Son konumunuz da silinir. Devam edilsin mi?',
      label: 'Rızayı Geri Çek',
    });
    // The page may have gone while the dialog was open.
    if (!isSure || !context.mounted) return;
    void save(revoke, { done: 'Rızanız geri çekildi; konum paylaşımı durduruldu.', failed: errorText });
  };

  return (
    <LoadedPage title="Vardiyam" source={myShiftStatusProvider}>
      {(status) =>
        status.consentGivenAt ? (
          <>
            {MyShiftStatus.hasOpenShift(status) ? (
              <OpenShiftCard
                shift={status.activeShift!}
                task={task}
                saving={saving}
                sending={sending}
                onTask={(text) => {
                  // Reaches the pinger at once, so its next position carries the new text, trimmed
                  // when it is sent.
                  pinger.taskContext = text;
                }}
                onSend={sendNow}
                onEnd={endAndTell}
              />
            ) : (
              <NoShiftCard saving={saving} onStart={startAndTell} />
            )}
            <div className={classes.revoke}>
              <Button
                variant="text"
                color={rvTokens.textMuted}
                enabled={!saving}
                onPressed={askAndRevoke}
                dataKey="shift-revoke-consent"
              >
                Rızayı Geri Çek
              </Button>
            </div>
          </>
        ) : (
          <LocationConsentCard saving={saving} onAgree={giveConsent} />
        )
      }
    </LoadedPage>
  );
}
