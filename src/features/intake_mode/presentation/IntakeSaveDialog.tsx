import { useEffect } from 'react';
import { useController } from '~/core/container';
import { useBackGuard, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { useLatest } from '~/core/utils/useLatest';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { ProgressBar } from '~/ui/ProgressBar';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import type { IntakeSaveRun } from '../IntakeSaveRun';

/** How far the saving has come, and what the user can do about it. Ends with true once all is saved. */
export function IntakeSaveDialog({ run }: { run: IntakeSaveRun }) {
  const { close } = useLayer<boolean>();
  const { isSaved, failure } = useController(run);
  const { shots } = useController(run.session);
  useController(run.intakes);
  const { stage } = run;

  const cancel = () => {
    if (run.cancel()) close(false);
  };
  useBackGuard(false, cancel);
  const finish = useLatest(() => close(true));
  useEffect(() => {
    if (isSaved) finish();
  }, [isSaved]);

  const arrived = shots.filter(({ uploadedPhotoId }) => uploadedPhotoId).length;
  return (
    <Dialog
      title="Kabul kaydediliyor"
      barrierDismissible={false}
      actions={
        stage !== 'submitting' && (
          <>
            <Button variant="text" onPressed={cancel} dataKey="intake-save-cancel">
              Vazgeç
            </Button>
            {stage === 'photosFailed' && (
              <Button
                variant="text"
                onPressed={() => run.attempt({ withoutPhotos: true })}
                dataKey="intake-save-skip-photos"
              >
                Fotoğrafsız devam et
              </Button>
            )}
            {stage !== 'uploading' && (
              <Button onPressed={() => run.attempt()} dataKey="intake-save-retry">
                Tekrar dene
              </Button>
            )}
          </>
        )
      }
    >
      {stage === 'uploading' && (
        <Stack gap={12}>
          <ProgressBar value={shots.length > 0 ? arrived / shots.length : undefined} />
          <Text>{`Fotoğraflar yükleniyor: ${arrived}/${shots.length}`}</Text>
        </Stack>
      )}
      {stage === 'submitting' && (
        <Stack gap={12}>
          <ProgressBar />
          <Text>Kabul formu yazılıyor…</Text>
        </Stack>
      )}
      {stage === 'photosFailed' && errorText(failure)}
      {stage === 'failed' && `Kabul formu kaydedilemedi. ${errorText(failure)}`.trim()}
    </Dialog>
  );
}
