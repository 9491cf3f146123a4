import { type AsyncValue, useListen } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { platform } from '~/platform';
import { locatePhone } from '~/shared/widgets/locatePhone';
import type { TextController } from '~/ui/form/TextController';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { shiftLocationPingerProvider } from '../shiftLocationPingerProvider';
import { myShiftStatusProvider } from '../shiftProviders';
import { sayNext } from './sayNext';

/** Keeps the pinger in step with the shift that the page shows, and sends single positions beside it. */
export function useShiftLocation(task: TextController) {
  const context = useAppContext();
  const { container } = context;
  const pinger = container.read(shiftLocationPingerProvider);
  const { saving: sending, save } = useSave();

  const keepInStep = ({ value, loading, error }: AsyncValue<MyShiftStatus>) => {
    // What is being loaded anew, or could not be, may have ended meanwhile.
    if (!value || loading || error !== undefined) return;
    if (MyShiftStatus.hasOpenShift(value)) {
      pinger.taskContext = task.text;
      void pinger.start();
    } else {
      void pinger.stop();
    }
  };
  useListen(myShiftStatusProvider, keepInStep, { immediately: true });

  /** False when there is nothing to send. */
  const send = async () => {
    const position = await locatePhone(context);
    if (!position || !context.mounted) return false;
    // The shift may have ended while the phone was looking.
    if (!MyShiftStatus.hasOpenShift(await container.read(myShiftStatusProvider.future))) return false;
    await container.read(shiftRepositoryProvider).ping({ ...position, taskContext: task.text.trim() });
    pinger.notePingSent();
    // The phone may have been allowed to tell just now.
    keepInStep(container.read(myShiftStatusProvider));
    return true;
  };

  const sendNow = () => {
    // What was said before would lie over the question that may come.
    context.messenger.hide();
    const onSaved = (isSent: boolean) => isSent && showSaveSuccess(context, 'Konum gönderildi.');
    void save(send, { failed: errorText, onSaved });
  };

  const sendUnasked = async () => {
    const { location } = platform;
    const permission = (await location.isEnabled()) && (await location.permission());
    if (permission === 'granted') await send();
    if (permission === 'deniedForever') {
      sayNext(context, 'Konum izni olmadığı için vardiya konumu paylaşılamıyor.', 'warning');
    }
  };
  /** The member has asked for a shift, not for this: what goes wrong with it stays unsaid. */
  const sendFirst = () => void save(() => sendUnasked().catch(() => {}), { changesData: false });

  return { sending, sendNow, sendFirst };
}
