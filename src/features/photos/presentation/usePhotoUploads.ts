import { useEffect, useRef } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { PhotoUpload } from '../PhotoUpload';
import { photoUploadSummary } from '../photoUploadSummary';
import { photoQueueProvider, photoUploadsProvider } from '../photoUploadsProvider';

export type TakenPhoto = Required<Pick<PhotoUpload, 'photo' | 'reading'>>;
export type PhotoUploads = ReturnType<typeof usePhotoUploads>;

/** The member's photos that the server does not have yet. They go on without the page. */
export function usePhotoUploads() {
  const context = useAppContext();
  const uploads = useWatch(photoUploadsProvider.controller);
  const { queue, open } = useWatch(photoQueueProvider);
  const lastUploadedId = useRef<string>(undefined);
  const failed = () => queue.items.filter(({ state }) => state === 'failed').map(({ value }) => value);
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
    failed,
    /** Some that could not be sent are not on the phone either. */
    areLostWithApp: () => failed().some(({ uuid }) => uploads.find(uuid)?.unkept),
    add(photos: readonly TakenPhoto[]) {
      const begun = photos.map((taken): PhotoUpload => ({ uuid: crypto.randomUUID(), ...taken }));
      for (const upload of begun) keep(upload).catch(() => {});
      queue.enqueue(begun);
    },
    /** Gives up those that were shown as failed. Others, of which nobody has heard yet, are tried again. */
    giveUp(shown: readonly PhotoUpload[]) {
      for (const upload of shown) uploads.drop(uploads.find(upload.uuid) ?? upload);
      queue.retryFailed();
    },
  };
}
