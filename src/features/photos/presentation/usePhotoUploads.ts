import { useEffect, useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { PhotoUpload } from '../PhotoUpload';
import { PhotoUploadQueue } from '../PhotoUploadQueue';
import { photoUploadSummary } from '../photoUploadSummary';
import { photoUploadsProvider, sendWaiting } from '../photoUploadsProvider';

/**
 * Sends the photos of one vehicle or order, those that an earlier visit has left first; before a vehicle is chosen, all
 * that are left. They go on without the page, and so do those of other vehicles, which it does not show.
 */
export function usePhotoUploads({ vehicleId, orderId }: { vehicleId?: string; orderId?: string }) {
  const context = useAppContext();
  const [uploads] = useState(() => context.container.read(photoUploadsProvider.controller));
  const [lastUploadedId, setLastUploadedId] = useState<string>();
  const [queue] = useState(
    () =>
      new PhotoUploadQueue<PhotoUpload>(async (upload) => setLastUploadedId((await uploads.send(upload, context)).id), {
        onDrained: (uploaded, failed) => {
          const summary = photoUploadSummary(uploaded, failed);
          if (context.mounted) showAppSnack(context, summary, failed > 0 ? 'error' : 'success');
        },
      }),
  );
  useController(queue);

  useEffect(() => {
    void uploads.loaded.then(() => {
      const isShown = ({ uuid }: PhotoUpload) => queue.items.some(({ value }) => value.uuid === uuid);
      const isHere = ({ photo }: PhotoUpload) =>
        !vehicleId || (photo.vehicleId === vehicleId && photo.serviceOrderId === orderId);
      queue.enqueue(uploads.state.filter((upload) => isHere(upload) && !isShown(upload)));
      sendWaiting(uploads, (upload) => !isHere(upload) && !isShown(upload));
    });
  }, [uploads, queue, vehicleId, orderId]);

  return {
    queue,
    lastUploadedId,
    /** Some that could not be sent are not on the phone either. */
    areLostWithApp: queue.items.some(({ value, state }) => state === 'failed' && uploads.find(value.uuid)?.unkept),
    add(photos: readonly VehiclePhoto[]) {
      const begun = photos.map((photo): PhotoUpload => ({ uuid: crypto.randomUUID(), photo }));
      // On the phone first: some of them have to wait for the others.
      for (const upload of begun) uploads.keep(upload);
      queue.enqueue(begun);
    },
    discardFailed() {
      for (const { value, state } of queue.items) if (state === 'failed') uploads.drop(value);
      queue.discardFailed();
    },
  };
}
