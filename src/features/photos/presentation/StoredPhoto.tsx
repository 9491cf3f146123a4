/*
 * Draws one stored photo as a tile with two buttons, one to change its category and one to delete
 * it. Both first ask in a layer of their own, a picker or a confirmation, and write only after an
 * answer. The writes share one change hook, so its saving flag covers either of them, and failures
 * are turned into a message there.
 */
import deleteIcon from 'icon:delete';
import edit from 'icon:edit-fill';
import { memo } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Icon } from '~/ui/Icon';
import { useChange } from '~/ui/saving/useChange';
import { showAppSheet } from '~/ui/showAppSheet';
import { useClosing } from '~/ui/useClosing';
import { CategoryPicker } from './CategoryPicker';
import classes from './PhotoCaptureScreen.module.css';
import { PhotoThumbnailLite } from './PhotoThumbnailLite';

interface StoredPhotoProps {
  /**
   * memo compares the props by identity, so a tile is skipped only while its photo stays the same
   * object. A list that rebuilds unchanged photos would draw all tiles again.
   */
  photo: VehiclePhoto;
  /**
   * Passed on to the picker as startsWithAll; it has no effect on the tile itself.
   */
  offersAllCategories: boolean;
}

/** A vehicle has hundreds, and the page changes with every step of an upload. */
export const StoredPhoto = memo(function StoredPhoto({ photo, offersAllCategories }: StoredPhotoProps) {
  const context = useAppContext();
  const { container } = context;
  const { saving, change } = useChange();
  // Both buttons spread the same props, derived from whether a change is running, so they switch
  // together.
  const closing = useClosing(!saving);
  const { id, category, isShareable } = photo;

  const changeCategory = async () => {
    const picker = <CategoryPicker current={category} startsWithAll={offersAllCategories} />;
    // Resolves without a category when the sheet is left with none chosen; that and choosing the
    // current category both end here without a write.
    const chosen = await showAppSheet<PhotoCategory>(context, picker);
    // Another photo that came meanwhile may have moved this one to the next row, and so to another place in the page.
    if (!chosen || chosen === category) return;
    // Shown only when a shared photo becomes a document: a shared photo moved to another category,
    // or an unshared one moved to "document", adds nothing. The leading space separates it from
    // the sentence before. Nothing about sharing is sent from here, as applyCategory gets just the
    // id and the category.
    const unshared = isShareable && chosen === 'document' ? ' Müşteriyle paylaşım kapatıldı.' : '';
    void change(() => container.read(intelligenceRepositoryProvider).applyCategory(id, chosen), {
      done: `Fotoğraf türü: ${PhotoCategory[chosen].label}.${unshared}`,
      failed: (error) => `Fotoğraf türü değiştirilemedi. ${errorText(error)}`,
    });
  };
  const remove = async () => {
    const question = {
      title: 'Fotoğraf silinsin mi?',
      message: 'Silinen fotoğraf geri getirilemez.',
      label: 'Fotoğrafı Sil',
    };
    // Deleting can't be undone, so the write must stay behind this answer.
    if (!(await confirmDestructive(context, question))) return;
    // Has no text for success, unlike the change of category; only a failure is worded here.
    void change(() => container.read(photoRepositoryProvider).deletePhoto(id), {
      failed: (error) => `Fotoğraf silinemedi. ${errorText(error)}`,
    });
  };

  return (
    <div className={classes.photo}>
      <button
        type="button"
        aria-label={`Fotoğraf türünü değiştir: ${PhotoCategory[category].label}`}
        {...closing}
        onClick={() => void changeCategory()}
        data-key={`photo-thumb-tap-${id}`}
      >
        <PhotoThumbnailLite photo={photo} />
        <span className={classes.edit}>
          <Icon path={edit} size={14} />
        </span>
      </button>
      <button
        type="button"
        className={classes.delete}
        title="Fotoğrafı sil"
        aria-label="Fotoğrafı sil"
        {...closing}
        onClick={() => void remove()}
      >
        <Icon path={deleteIcon} size={18} />
      </button>
    </div>
  );
});
