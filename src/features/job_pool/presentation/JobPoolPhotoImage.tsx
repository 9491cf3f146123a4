/*
 * Picks the address of a photo, loads its bytes through the shared photo store and the pool, and
 * leaves the drawing to LoadedPicture.
 */
import { useContainer } from '~/core/container';
import { MessageError } from '~/core/utils/errors';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import type { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { jobPoolPhotosProvider } from '../jobPoolPhotosProvider';

interface JobPoolPhotoImageProps {
  photo: JobPoolPhoto;
  fit: 'contain' | 'cover';
  /** The small version, for a list. */
  preview?: boolean;
}

/** Fills its box with a photo of a lead. */
export function JobPoolPhotoImage({ photo: { url, previewUrl }, fit, preview = false }: JobPoolPhotoImageProps) {
  const container = useContainer();
  // Each size stands in for the other: a preview without previewUrl takes url, and a full view
  // without url takes previewUrl.
  const address = (preview ? (previewUrl ?? url) : (url ?? previewUrl)) ?? '';
  const load = async () => {
    // Anything but an http address fails here with its own words, before the pool is asked.
    if (!address.startsWith('http')) throw new MessageError('Fotoğraf alınamadı.');
    const pool = container.read(jobPoolRepositoryProvider);
    return container.read(jobPoolPhotosProvider).find(address, () => pool.photoBytes(address));
  };
  // With the address as key, another photo starts a fresh load instead of keeping the old picture.
  return <LoadedPicture key={address} load={load} fit={fit} />;
}
