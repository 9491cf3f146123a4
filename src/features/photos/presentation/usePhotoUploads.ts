import { useEffect, useState } from 'react';
import { useController, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { PhotoUpload } from '../PhotoUpload';
import { photoUploadSummary } from '../photoUploadSummary';
import { photoQueueProvider, photoUploadsProvider } from '../photoUploadsProvider';

export type PhotoUploads = ReturnType<typeof usePhotoUploads>;

/** The member's photos that the server does not have yet. They go on without the page. */
export function usePhotoUploads() {
  const context = useAppContext();
  const uploads = useWatch(photoUploadsProvider.controller);
  const { queue, open } = useWatch(photoQueueProvider);
  const [lastUploadedId, setLastUploadedId] = useState<string>();
  const failed = useController(queue).filter(({ state }) => state === 'failed');

  useEffect(() => {
    const onDrained = (uploaded: number, failures: number) =>
      showAppSnack(context, photoUploadSummary(uploaded, failures), failures > 0 ? 'error' : 'success');
    return open({ onSent: setLastUploadedId, onDrained });
  }, [context, open]);

  return {
    queue,
    lastUploadedId,
    /** Some that could not be sent are not on the phone either. */
    areLostWithApp: failed.some(({ value }) => uploads.find(value.uuid)?.unkept),
    add(photos: readonly VehiclePhoto[]) {
      const begun = photos.map((photo): PhotoUpload => ({ uuid: crypto.randomUUID(), photo }));
      // On the phone first: some of them have to wait for the others.
      for (const upload of begun) uploads.keep(upload);
      queue.enqueue(begun);
    },
    /** Gives up those that are shown as failed. Others, of which nobody has heard yet, are tried again. */
    giveUpFailed() {
      for (const { value } of failed) uploads.drop(value);
      queue.retryFailed();
    },
  };
}
