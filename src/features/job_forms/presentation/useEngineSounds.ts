import { useCallback } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import type { EngineSoundResult } from '~/domain/entities/EngineSoundResult';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { showEngineSoundRecorder } from './showEngineSoundRecorder';

/** Records engines for the fields of a form and uploads them at once; `onUploaded` gets what the field keeps. */
export function useEngineSounds(orderId: string) {
  const context = useAppContext();
  const { saving: uploading, save } = useSave();

  const record = useCallback(
    async (onUploaded: (answer: readonly number[]) => void) => {
      const forms = context.container.read(jobFormRepositoryProvider);
      const upload = (sound: EngineSoundResult) =>
        void save(() => forms.uploadAudio(orderId, sound), {
          changesData: false,
          failed: errorText,
          // An engine sounds like this only once: after the repair there is nothing left to record.
          onFailed: (words) =>
            showAppSnack(context, words, 'error', { actionLabel: 'Tekrar dene', onAction: () => upload(sound) }),
          onSaved: (id) => {
            onUploaded([id]);
            showAppSnack(context, 'Ses kaydı yüklendi; formu kaydedince bu yuvaya bağlanır.', 'info');
          },
        });
      const sound = await showEngineSoundRecorder(context);
      if (sound) upload(sound);
    },
    [context, orderId, save],
  );
  return { uploading, record };
}
