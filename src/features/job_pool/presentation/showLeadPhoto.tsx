import close from 'icon:close';
import { type AppContext, useLayer } from '~/core/router';
import type { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import { PicturePages } from '~/features/photos/presentation/PicturePages';
import { Barrier } from '~/ui/Barrier';
import { IconButton } from '~/ui/IconButton';
import { JobPoolPhotoImage } from './JobPoolPhotoImage';
import classes from './showLeadPhoto.module.css';

/** Shows one photo on the whole screen, where it can be enlarged. */
export async function showLeadPhoto({ router }: AppContext, photo: JobPoolPhoto): Promise<void> {
  await router.show(<LeadPhoto photo={photo} />);
}

function LeadPhoto({ photo }: { photo: JobPoolPhoto }) {
  const { dismiss } = useLayer();
  const page = { key: 'photo', label: 'İlan fotoğrafı', picture: <JobPoolPhotoImage photo={photo} fit="contain" /> };
  return (
    <>
      <Barrier onDismiss={dismiss} />
      <div className={classes.screen} role="dialog" aria-modal="true" aria-label="İlan fotoğrafı">
        <PicturePages pages={[page]} index={0} />
        <span className={classes.close}>
          <IconButton icon={close} tooltip="Kapat" onPressed={dismiss} />
        </span>
      </div>
    </>
  );
}
