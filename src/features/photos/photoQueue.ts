import type { Ref } from '~/core/container';
import { PhotoUploadQueue } from '~/core/data/PhotoUploadQueue';
import type { WorkInFlight } from '~/data/WorkInFlight';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import type { PhotoUpload } from './PhotoUpload';

/** Shows how the photos are getting on. */
interface PhotoPage {
  readonly onSent: (photoId: string) => void;
  readonly onDrained: (uploaded: number, failed: number) => void;
}

/**
 * Sends the member's photos, a few at a time, beginning with those that an earlier run of the app has left. Whatever
 * they show, one that fails is there on every page for photos: opening it tries once more, and there it can be given
 * up.
 */
export function photoQueue(ref: Ref, uploads: WorkInFlight<PhotoUpload, VehiclePhoto>) {
  const pages = new Set<PhotoPage>();
  const watcher = {
    get mounted() {
      return pages.size > 0;
    },
  };
  const upload = async (photo: PhotoUpload) => {
    const { id } = await uploads.send(photo, watcher);
    for (const page of pages) page.onSent(id);
  };
  const queue = new PhotoUploadQueue(upload, {
    onDrained: (...counts) => {
      for (const page of pages) page.onDrained(...counts);
    },
  });
  // Given up here, or sent by another window.
  ref.onDispose(uploads.listen(() => queue.discardFailed(({ uuid }) => !uploads.find(uuid))));
  // Their session had run out on the way.
  ref.listen(authControllerProvider, (isBack) => isBack && queue.retryFailed(), { select: AuthState.isSignedIn });
  const isQueued = ({ uuid }: PhotoUpload) => queue.items.some(({ value }) => value.uuid === uuid);
  void uploads.loaded.then(() => queue.enqueue(uploads.state.filter((photo) => !isQueued(photo))));
  const open = (page: PhotoPage) => {
    pages.add(page);
    queue.retryFailed();
    return () => void pages.delete(page);
  };
  return { queue, open };
}
