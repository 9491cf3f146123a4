import { useEffect, useRef } from 'react';
import { useWatch } from '~/core/container';
import { isRefusal } from '~/core/data/outcome';
import { useAppContext } from '~/core/router';
import { showAppSnack } from '~/ui/showAppSnack';
import { PhotoUpload } from '../PhotoUpload';
import { photoUploadSummary } from '../photoUploadSummary';
import { photoQueueProvider, photoUploadsProvider } from '../photoUploadsProvider';

export type TakenPhoto = Required<Pick<PhotoUpload, 'photo' | 'reading'>>;
export type PhotoUploads = ReturnType<typeof usePhotoUploads>;

/**
 * The member's photos that the server does not have yet. They go on without the page, which shows those that were taken
 * on it, others of its vehicle, and those that no page can send any more: the server has refused them.
 */
export function usePhotoUploads(vehicleId: string | undefined) {
  const context = useAppContext();
  const uploads = useWatch(photoUploadsProvider.controller);
  const { queue, open } = useWatch(photoQueueProvider);
  const lastUploadedId = useRef<string>(undefined);
  const taken = useRef(new Set<string>());
  const shown = () =>
    queue.items.filter(
      ({ value: { uuid, photo }, error }) =>
        taken.current.has(uuid) || photo.vehicleId === vehicleId || (error !== undefined && isRefusal(error)),
    );
  const failed = () => shown().filter(({ state }) => state === 'failed');
  /** At once, for the member to hear of it should it never be read, and with its picture as soon as there is one. */
  const keep = async (upload: PhotoUpload) => {
    uploads.keep(upload);
    uploads.keep(await PhotoUpload.read(upload));
  };

  useEffect(() => {
    const onSent = (photoId: string) => {
      lastUploadedId.current = photoId;
    };
    const onDrained = (uploaded: number, failures: number) =>
      showAppSnack(context, photoUploadSummary(uploaded, failures), failures > 0 ? 'error' : 'success');
    return open({ onSent, onDrained });
  }, [context, open]);

  return {
    /** Whoever shows something of it watches it: the page itself stays as it is while photos come and go. */
    queue,
    lastUploadedId,
    shown,
    failed,
    /** Some that could not be sent are not on the phone either. */
    areLostWithApp: () => failed().some(({ value: { uuid } }) => uploads.find(uuid)?.unkept),
    add(photos: readonly TakenPhoto[]) {
      const begun = photos.map((photo): PhotoUpload => ({ uuid: crypto.randomUUID(), ...photo }));
      for (const upload of begun) {
        taken.current.add(upload.uuid);
        keep(upload).catch(() => {});
      }
      queue.enqueue(begun);
    },
    /** Gives up those that were shown as failed. Others, of which nobody has heard yet, are tried again. */
    giveUp(given: ReturnType<typeof failed>) {
      for (const { value } of given) uploads.drop(uploads.find(value.uuid) ?? value);
      queue.retryFailed();
    },
  };
}
