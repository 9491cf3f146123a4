/*
 * Shows the photos of a posting with a remove button on each, and a last tile that adds another.
 * The photos live in the posting, and this component only asks it to add or remove. While one is
 * being prepared, onPreparing informs the parent, whose busy flag comes back to change the add
 * tile.
 */
import addAPhoto from 'icon:add_a_photo';
import close from 'icon:close';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { Icon } from '~/ui/Icon';
import { ProgressRing } from '~/ui/ProgressRing';
import { showAppSnack } from '~/ui/showAppSnack';
import { useClosing } from '~/ui/useClosing';
import type { LeadPosting } from '../LeadPosting';
import classes from './Posting.module.css';
import { takePoolPhoto } from './takePoolPhoto';

interface PostingPhotosProps {
  posting: LeadPosting;
  busy: boolean;
  /** While a photo is being made ready. */
  onPreparing: (isPreparing: boolean) => void;
}

export function PostingPhotos({ posting, busy, onPreparing }: PostingPhotosProps) {
  const context = useAppContext();
  const { photos } = useController(posting);
  // The result is spread over the add button, just before its onClick.
  const closing = useClosing(!busy);

  // A full posting is turned down before anything opens. The 6 in the message is plain text, while
  // isFull holds the actual limit, so the two must be changed together.
  const add = async () => {
    if (posting.isFull) return showAppSnack(context, 'Bir ilana en fazla 6 fotoğraf eklenebilir.', 'info');
    try {
      // The callback lets takePoolPhoto report when preparation starts, instead of setting busy as
      // soon as the button is pressed. No photo in return means that nothing is added.
      const photo = await takePoolPhoto(context, () => onPreparing(true));
      if (photo && context.mounted) posting.addPhoto(photo);
    } catch {
      if (context.mounted) showAppSnack(context, 'Fotoğraf işlenemedi. Lütfen tekrar deneyin.', 'error');
    } finally {
      // Runs after success, failure and a missing photo alike, so the parent never stays busy. It
      // is also harmless if preparation had not begun.
      onPreparing(false);
    }
  };
  // The posting decides whether a photo may still go. When removePhoto refuses, the photo stays
  // and the user is told why.
  const remove = (id: number) => {
    if (posting.removePhoto(id)) return;
    const words = 'Yayın denemesi başladı; fotoğraf çıkarılamaz. Taslağı ilan detayından iptal edebilirsiniz.';
    showAppSnack(context, words, 'info');
  };

  // The id is the key, so a picture keeps its element when an earlier one goes. Labels and data
  // keys use the position instead: once the first of three is removed, the former second becomes
  // 'Fotoğraf 1'. The add tile shows a ring while busy.
  return (
    <>
      <p className={classes.hint}>
        Hasarı gösteren en az 1 fotoğraf ekleyin. Her fotoğraf gizlilik editöründen geçer: kırpın ve plaka/yüz/belge
        alanlarını KARARTIN. Sunucu ayrıca konum (EXIF) verilerini temizler.
      </p>
      <ul className={classes.photos}>
        {photos.map(({ id, bytes }, i) => (
          <li key={id} className={classes.photo}>
            <LoadedPicture load={async () => bytes} fit="cover" />
            <button
              type="button"
              className={classes.remove}
              aria-label={`Fotoğraf ${i + 1}: kaldır`}
              onClick={() => remove(id)}
              data-key={`pool-post-photo-remove-${i}`}
            >
              <Icon path={close} size={16} />
            </button>
          </li>
        ))}
        <li>
          <button
            type="button"
            className={classes.add}
            aria-label="Fotoğraf ekle"
            {...closing}
            onClick={() => void add()}
            data-key="pool-post-add-photo"
          >
            {busy ? <ProgressRing size={24} stroke={2.5} color="currentColor" /> : <Icon path={addAPhoto} />}
          </button>
        </li>
      </ul>
    </>
  );
}
