/*
 * Shows the photos of a showcase as tiles and lets the user add some, make one the cover or delete
 * one. Adding and tapping a tile both open a sheet first; the choice it resolves to is then
 * carried out inside change, whose saving flag holds back the tiles and the add button meanwhile.
 * After a new cover or a deletion the gallery is rebuilt from the photos on screen and handed to
 * the profile provider. Uploaded and linked photos differ throughout: a linked one can't become
 * the cover.
 */
import addPhoto from 'icon:add_a_photo';
import deleteIcon from 'icon:delete';
import image from 'icon:image';
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import star from 'icon:star';
import { useAppContext, useLayer } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { ShowcasePhoto } from '~/domain/entities/ShowcasePhoto';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { Picture } from '~/shared/widgets/Picture';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { useChange } from '~/ui/saving/useChange';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { useClosing } from '~/ui/useClosing';
import { hasLiveAd } from '../hasLiveAd';
import { pickShowcasePhotos, uploadShowcasePhotos } from '../uploadShowcasePhotos';
import classes from './Showcase.module.css';

/**
 * Applies only when the profile has no photoLimit at all; a limit of 0 is kept, since ?? replaces
 * just null and undefined.
 */
const USUAL_LIMIT = 12;
/** The ads that show the shop's own picture. */
const ADS_WITH_PHOTO = ['homepage_featured', 'campaign_announcement'];

type Source = 'camera' | 'gallery';
type PhotoAction = 'cover' | 'delete';

export function ShowcasePhotosSection({ profile }: { profile: MarketplaceProfile }) {
  const context = useAppContext();
  const { container } = context;
  const { saving, change } = useChange();
  const photos = MarketplaceProfile.gallery(profile);
  const cover = MarketplaceProfile.coverUrl(profile);
  const limit = profile.photoLimit ?? USUAL_LIMIT;
  // Falls below zero when the limit is smaller than what is already there: 13 photos under a limit
  // of 12 give -1. The add button and the note about a full gallery therefore compare with 0 by
  // order, not by equality.
  const room = limit - photos.length;
  const marketplace = container.read(marketplaceRepositoryProvider);

  const upload = async (source: Source) => {
    const picked = await pickShowcasePhotos(source, room);
    // An empty pick ends without a message. Unreadable files count here, so a pick of 0 pictures
    // and 2 unreadable ones still goes on and gets its result reported.
    if (picked.pictures.length + picked.unreadable === 0) return;
    const { hasFailures, message } = await uploadShowcasePhotos(marketplace, picked, profile);
    // Who has left meanwhile has to hear of a picture that is missing.
    if (context.mounted || hasFailures) showAppSnack(context, message, hasFailures ? 'error' : 'success');
  };
  // The sheet is awaited outside change, so saving covers the picking and upload but not the time
  // spent choosing a source.
  const add = async () => {
    const source = await showAppSheet<Source>(context, <SourceSheet />);
    if (source && context.mounted) change(() => upload(source));
  };

  // Puts a new gallery into the cached profile without asking the server, so it must be called
  // only after the server has accepted the change.
  const showOnly = (gallery: readonly ShowcasePhoto[]) =>
    container.answer(marketplaceProfileProvider, MarketplaceProfile.withGallery(profile, gallery));
  const makeCover = async (photo: ShowcasePhoto) => {
    const { url } = photo;
    // A colleague may have added some since.
    const { photos: urls } = (await marketplace.getProfile()) ?? profile;
    // The chosen url goes first and is filtered out of the rest so that it occurs once: with c
    // chosen, a, b, c becomes c, a, b. If no profile came back, the urls of the one on screen are
    // used.
    await marketplace.reorderShowcasePhotos([url, ...urls.filter((other) => other !== url)]);
    // Photos are compared by reference, which works because the tapped photo comes from this same
    // array.
    showOnly([photo, ...photos.filter((other) => other !== photo)]);
    return 'Kapak fotoğrafı değişti.';
  };
  const remove = async (photo: ShowcasePhoto) => {
    // Only uploaded photos count. With one uploaded and three linked photos, the uploaded one is
    // the last, while removing a linked one never is.
    const isLast = ShowcasePhoto.isOwnStorage(photo) && photos.filter(ShowcasePhoto.isOwnStorage).length <= 1;
    // Live ads are looked up only for the last uploaded photo; for the others the answer would not
    // alter the warning.
    const darkens = isLast && (await hasLiveAd(container, ADS_WITH_PHOTO));
    const message = darkens
      ? 'Bu, vitrininizdeki son fotoğraf. Yayındaki reklamınız bu sürede görünmez; süre işlemeye devam eder.'
      : 'Fotoğraf vitrininizden ve sitedeki kartınızdan kalkar.';
    // The ad lookup may have taken a while, so the page is checked again before a dialog is opened
    // on it.
    const isSure =
      context.mounted &&
      (await confirmDestructive(context, {
        title: 'Fotoğraf silinsin mi?',
        message: <span data-key="showcase-delete-text">{message}</span>,
        label: 'Sil',
        dataKey: 'showcase-delete-confirm',
      }));
    // Deletion goes by id, so a photo without one ends here with no outcome, just as a declined
    // dialog does.
    if (!isSure || !photo.id) return undefined;
    await marketplace.deleteShowcasePhoto(photo.id);
    showOnly(photos.filter((other) => other !== photo));
    return 'Fotoğraf silindi.';
  };
  // A sheet closed without a choice changes nothing. Otherwise makeCover or remove supplies the
  // closing words, and undefined from remove means that nothing was deleted.
  const open = async (photo: ShowcasePhoto) => {
    const sheet = <ActionsSheet photo={photo} isCover={photo.url === cover} />;
    const action = await showAppSheet<PhotoAction>(context, sheet);
    if (!action || !context.mounted) return;
    change(() => (action === 'cover' ? makeCover(photo) : remove(photo)), { done: (outcome) => outcome });
  };

  return (
    <Stack gap={12} dataKey="showcase-photos-section">
      <div className={classes.addRow}>
        <Note faint>Fotoğrafta müşteri plakası ya da yüzü görünmesin. İlk fotoğraf kapaktır.</Note>
        <span className={classes.count} data-key="showcase-photo-count">
          {photos.length}/{limit}
        </span>
      </div>
      {photos.length === 0 ? (
        <Note faint dataKey="showcase-photo-empty">
          Henüz fotoğraf yok. Kartınız fotoğrafla görünür; en az 1 fotoğraf ekleyin.
        </Note>
      ) : (
        <div className={classes.photos}>
          {photos.map((photo, index) => (
            <PhotoTile
              key={photo.url}
              photo={photo}
              index={index}
              isCover={photo.url === cover}
              onTap={() => void open(photo)}
              enabled={!saving}
            />
          ))}
        </div>
      )}
      <Button
        variant="outlined"
        icon={addPhoto}
        busy={saving}
        enabled={room > 0}
        onPressed={() => void add()}
        dataKey="showcase-photo-add"
      >
        Fotoğraf ekle
      </Button>
      {room <= 0 && (
        <Note faint dataKey="showcase-photo-full">
          En çok {limit} fotoğraf; yenisi için birini silin.
        </Note>
      )}
    </Stack>
  );
}

interface PhotoTileProps {
  photo: ShowcasePhoto;
  /**
   * Counts from 0 and goes into the data key as it is. The accessible label adds 1, so index 2 is
   * read out as photo 3; the cover is named as such instead.
   */
  index: number;
  isCover: boolean;
  onTap: () => void;
  /**
   * False while a change is being saved, so that a second action can't start from a tile.
   */
  enabled: boolean;
}

function PhotoTile({ photo, index, isCover, onTap, enabled }: PhotoTileProps) {
  const closing = useClosing(enabled);
  return (
    <button
      type="button"
      className={classes.photo}
      aria-label={isCover ? 'Kapak fotoğrafı' : `Fotoğraf ${index + 1}`}
      {...closing}
      onClick={onTap}
      data-key={`showcase-photo-${index}`}
    >
      <Picture src={photo.thumbUrl ?? photo.url} style={{ width: '100%', height: '100%' }}>
        <Icon path={image} size={32} />
      </Picture>
      {isCover && <span className={classes.cover}>Kapak</span>}
      {!ShowcasePhoto.isOwnStorage(photo) && <span className={classes.linked}>Bağlantı</span>}
    </button>
  );
}

/**
 * The value given to close is what showAppSheet resolves to in add, so the type argument here has
 * to match the one used there.
 */
function SourceSheet() {
  const { close } = useLayer<Source>();
  return (
    <AppSheetBody title="Fotoğraf ekle">
      <ListTile icon={photoCamera} title="Kamera" onTap={() => close('camera')} dataKey="showcase-source-camera" />
      <ListTile
        icon={photoLibrary}
        title="Galeri"
        subtitle="Birden çok fotoğraf seçebilirsiniz"
        onTap={() => close('gallery')}
        dataKey="showcase-source-gallery"
      />
    </AppSheetBody>
  );
}

/**
 * The text serves twice in ActionsSheet: it is the subtitle and, by being there at all, it
 * disables the cover action. Undefined means the photo may become the cover.
 */
function coverNote(photo: ShowcasePhoto, isCover: boolean): string | undefined {
  if (isCover) return 'Bu fotoğraf zaten kapak.';
  return ShowcasePhoto.isOwnStorage(photo) ? undefined : 'Bağlantıyla eklenen fotoğraf reklam kartında kapak olmaz.';
}

/**
 * The two actions are barred on separate grounds: the cover by coverNote, deletion by a missing
 * id. A barred action stays in the list with its reason as the subtitle, so the user learns why it
 * can't be chosen.
 */
function ActionsSheet({ photo, isCover }: { photo: ShowcasePhoto; isCover: boolean }) {
  const { close } = useLayer<PhotoAction>();
  const note = coverNote(photo, isCover);
  return (
    <AppSheetBody title="Fotoğraf">
      <ListTile
        icon={star}
        title="Kapak yap"
        subtitle={note}
        enabled={!note}
        onTap={() => close('cover')}
        dataKey="showcase-photo-cover"
      />
      <ListTile
        icon={<Icon path={deleteIcon} color={photo.id ? SignalColor.red : undefined} />}
        title="Sil"
        subtitle={
          photo.id
            ? undefined
            : 'Bağlantıyla eklenmiş fotoğraf burada silinmez; yeni fotoğraf yükleyip kapak yapabilirsiniz.'
        }
        enabled={photo.id !== undefined}
        onTap={() => close('delete')}
        dataKey="showcase-photo-delete"
      />
    </AppSheetBody>
  );
}
