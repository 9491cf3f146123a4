import { useState } from 'react';
import { useTemporaryFile } from '~/platform/useTemporaryFile';
import { PhotoDialog } from '~/shared/widgets/PhotoDialog';
import { PicturePages } from '~/shared/widgets/PicturePages';
import classes from './vault.module.css';

const LARGEST = 6;

/** A paper on the whole screen, to be enlarged with two fingers. Nothing of it stays when it closes. */
export function VaultImageViewer({ title, picture }: { title: string; picture: Blob }) {
  const { address, failed } = useTemporaryFile(async () => picture);
  const [isBroken, setIsBroken] = useState(false);
  const image = address && (
    <img src={address} alt="" className={classes.picture} draggable={false} onError={() => setIsBroken(true)} />
  );
  return (
    <PhotoDialog title={title}>
      {failed || isBroken ? (
        <p className={classes.broken}>Bu belge açılamadı.</p>
      ) : (
        <PicturePages pages={[{ key: 'paper', label: title, picture: image }]} index={0} largest={LARGEST} />
      )}
    </PhotoDialog>
  );
}
