/*
 * Shows the state of the photo queue: a progress line for those under way, and the failed ones
 * with a reason and buttons to retry or give up. It watches the queue itself and counts anew on
 * each render, so the page around it need not be drawn again. While any photos are listed it also
 * takes over the way back.
 */
import refresh from 'icon:refresh';
import { useController } from '~/core/container';
import { useBackGuard } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { Button } from '~/ui/Button';
import { ProgressBar } from '~/ui/ProgressBar';
import { Text } from '~/ui/Text';
import classes from './PhotoCaptureScreen.module.css';
import type { PhotoUploads } from './usePhotoUploads';

interface UploadStatusProps {
  uploads: PhotoUploads;
  /** Comes in place of the way back, as long as there are any. */
  onBack: () => void;
}

/** How many photos are on their way, and which could not be sent. */
export function UploadStatus({ uploads, onBack }: UploadStatusProps) {
  const { queue, shown, failed, areLostWithApp, giveUp } = uploads;
  // shown and failed are plain functions that read the queue and subscribe to nothing. Without
  // this watch the counts would stay as they were at the last render.
  useController(queue);
  const items = shown();
  const failedCount = failed().length;
  // Whatever has not failed counts as pending, whether it is being sent or still waits. With 5
  // photos of which 2 failed, 3 are shown as being sent.
  const pendingCount = items.length - failedCount;
  // Leaving is free only with an empty list; photos that failed hold the page as much as those
  // still pending.
  useBackGuard(items.length === 0, onBack);
  // One reason stands for all failures: the error of the last listed photo that has one. If the
  // first and third of four carry errors, the third's is shown.
  const reason = items.findLast(({ error }) => error !== undefined)?.error;
  return (
    <div className={classes.status} role="status" data-key="photo-upload-status">
      {pendingCount > 0 && (
        <div className={classes.sending}>
          <ProgressBar label="Fotoğraflar gönderiliyor" />
          <Text color={rvTokens.textSecondary}>{pendingCount} fotoğraf gönderiliyor…</Text>
        </div>
      )}
      {failedCount > 0 && (
        <>
          <Text color={rvTokens.dangerText} weight={700} dataKey="photo-upload-failed">
            {`${failedCount} fotoğraf yüklenemedi${reason === undefined ? '.' : `: ${errorText(reason)}`}`}
          </Text>
          {areLostWithApp() && (
            <Text color={rvTokens.dangerText}>Telefona da kaydedilemedi: gönderilene kadar uygulamayı kapatmayın.</Text>
          )}
          <div className={classes.buttons}>
            <Button
              variant="outlined"
              icon={refresh}
              onPressed={() => queue.retryFailed()}
              dataKey="photo-upload-retry"
            >
              Tekrar Dene
            </Button>
            <Button variant="text" onPressed={() => giveUp(failed())} dataKey="photo-upload-discard">
              Vazgeç
            </Button>
          </div>
        </>
      )}
    </div>
  );
}
