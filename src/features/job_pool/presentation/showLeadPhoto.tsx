import type { AppContext } from '~/core/router';
import type { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import { PictureGallery } from '~/shared/widgets/PictureGallery';
import { JobPoolPhotoImage } from './JobPoolPhotoImage';

const LABEL = 'İlan fotoğrafı';

/** Shows one photo on the whole screen, where it can be enlarged. */
export async function showLeadPhoto({ router }: AppContext, photo: JobPoolPhoto): Promise<void> {
  const picture = <JobPoolPhotoImage photo={photo} fit="contain" />;
  await router.show(<PictureGallery label={LABEL} pages={[{ key: 'photo', label: LABEL, picture }]} />);
}
