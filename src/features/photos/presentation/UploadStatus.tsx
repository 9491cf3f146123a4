import refresh from 'icon:refresh';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { Button } from '~/ui/Button';
import { ProgressBar } from '~/ui/ProgressBar';
import { Text } from '~/ui/Text';
import classes from './PhotoCaptureScreen.module.css';
import type { PhotoUploads } from './usePhotoUploads';

/** How many photos are on their way, and which could not be sent. */
export function UploadStatus({ uploads }: { uploads: PhotoUploads }) {
  const { queue, areLostWithApp, giveUpFailed } = uploads;
  const { items, pendingCount, failedCount } = queue;
  if (items.length === 0) return null;
  const reason = items.findLast(({ error }) => error !== undefined)?.error;
  return (
    <div className={classes.status} role="status" data-key="photo-upload-status">
      {pendingCount > 0 && (
        <>
          <ProgressBar label="Fotoğraflar gönderiliyor" />
          <Text color={rvTokens.textSecondary}>{pendingCount} fotoğraf gönderiliyor…</Text>
        </>
      )}
      {failedCount > 0 && (
        <>
          <Text color={rvTokens.dangerText} weight={700} dataKey="photo-upload-failed">
            {`${failedCount} fotoğraf yüklenemedi${reason === undefined ? '.' : `: ${errorText(reason)}`}`}
          </Text>
          {areLostWithApp && (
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
            <Button variant="text" onPressed={giveUpFailed} dataKey="photo-upload-discard">
              Vazgeç
            </Button>
          </div>
        </>
      )}
    </div>
  );
}
