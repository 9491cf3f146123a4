import brokenImage from 'icon:broken_image';
import { useState } from 'react';
import { useTemporaryFile } from '~/platform/useTemporaryFile';
import { Icon } from '~/ui/Icon';
import { ProgressRing } from '~/ui/ProgressRing';
import classes from './LoadedPicture.module.css';

interface LoadedPictureProps {
  load: () => Promise<Blob>;
  /** The whole picture, or as much of it as fills the box. */
  fit: 'contain' | 'cover';
}

/** Fills its box with a picture that has no address of its own. Another picture takes another `key`. */
export function LoadedPicture({ load, fit }: LoadedPictureProps) {
  const { address, failed } = useTemporaryFile(load);
  const [isBroken, setIsBroken] = useState(false);
  if (failed || isBroken) {
    return (
      <span className={`${classes.picture} ${classes.missing}`}>
        <Icon path={brokenImage} />
      </span>
    );
  }
  return (
    <span className={classes.picture}>
      {address ? (
        <img
          src={address}
          alt=""
          decoding="async"
          draggable={false}
          style={{ objectFit: fit }}
          onError={() => setIsBroken(true)}
        />
      ) : (
        <ProgressRing size={18} stroke={2} color="currentColor" />
      )}
    </span>
  );
}
