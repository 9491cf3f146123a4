/*
 * Shows a vehicle's photos, or progress, an error or an invitation to take the first one. The
 * photos come from a watched provider, while the category filter and the picked ids are local
 * state. Starting a comparison switches the page to a picking mode, in which tapped photos are
 * toggled until two are there to open side by side. Both modes draw the same content and differ in
 * title, actions and floating button.
 */
import addAPhoto from 'icon:add_a_photo';
import compare from 'icon:compare';
import compareArrows from 'icon:compare_arrows';
import photoLibrary from 'icon:photo_library';
import { useDeferredValue, useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { photosProvider } from '~/features/providers/photos';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Button } from '~/ui/Button';
import { CentredProgress } from '~/ui/CentredProgress';
import { Fab } from '~/ui/Fab';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { photoCaptureLocation } from '../photoCaptureLocation';
import { suggestBeforeAfter } from '../suggestBeforeAfter';
import { GalleryPhotos } from './GalleryPhotos';
import { showBeforeAfter } from './showBeforeAfter';

/** All photos of a vehicle by day. Two of them can be picked and compared. */
export function PhotoGalleryScreen({ vehicleId }: { vehicleId: string }) {
  const context = useAppContext();
  const source = photosProvider({ vehicleId });
  // Deferred, so that drawing a changed list gives way to more urgent updates. Until there is a
  // value, photos is an empty list; hasValue tells that apart from a vehicle without photos.
  const { value: photos = [], hasValue, loading, error } = useDeferredValue(useWatch(source));
  useListenReloadError(source);
  const [category, setCategory] = useState<PhotoCategory>();
  // Undefined means that nothing is being picked; an empty list means that picking has begun
  // without a pick. Cancelling must therefore set undefined, not an empty list.
  const [pickedIds, setPickedIds] = useState<readonly string[]>();

  const takePhotos = () => void context.router.push(photoCaptureLocation(vehicleId));
  const startCompare = () => {
    // A suggested pair is picked in the order before, after. Without one, picking starts empty.
    const suggested = suggestBeforeAfter(photos);
    setPickedIds(suggested ? [suggested.before.id, suggested.after.id] : []);
  };
  // Colleagues may have deleted one meanwhile.
  const picked = pickedIds?.flatMap((id) => photos.find((photo) => photo.id === id) ?? []);
  // Keeps at most two picks, the older giving way: with a and b picked, tapping c leaves b and c,
  // while tapping b leaves a. It starts from the picks that still exist, so a deleted photo
  // doesn't take up a place.
  const togglePick = (photo: VehiclePhoto) => {
    const ids = picked?.map(({ id }) => id) ?? [];
    setPickedIds(ids.includes(photo.id) ? ids.filter((id) => id !== photo.id) : [...ids.slice(-1), photo.id]);
  };
  const openCompare = () => {
    // The order of picking is passed on: the first pick is the first photo of the comparison.
    const [first, second] = picked ?? [];
    if (first && second) void showBeforeAfter(context, first, second);
  };

  const content = () => {
    // Only without any value does an error take the page. If a reload fails while photos are
    // there, they stay, and the error is left to useListenReloadError.
    if (!hasValue) return loading ? <CentredProgress /> : <ErrorRetry error={error} />;
    if (photos.length > 0) {
      const selection = picked && { picked, onToggled: togglePick };
      return (
        <GalleryPhotos
          vehicleId={vehicleId}
          photos={photos}
          category={category}
          onCategoryChanged={setCategory}
          selection={selection}
          reloading={loading}
        />
      );
    }
    return (
      <EmptyState
        icon={photoLibrary}
        title="Fotoğraf yok"
        subtitle="Kabul ve teslim fotoğrafları anlaşmazlıkta kanıtınız olur."
        actionLabel="İlk Fotoğrafı Çek"
        onAction={takePhotos}
      />
    );
  };

  // An empty list is truthy, so this mode also opens when no pair was suggested.
  if (picked) {
    return (
      <Scaffold
        title="İki fotoğraf seçin"
        actions={
          <Button variant="text" onPressed={() => setPickedIds(undefined)} dataKey="gallery-compare-cancel">
            Vazgeç
          </Button>
        }
        fab={
          <Fab
            icon={compareArrows}
            label={`Karşılaştır (${picked.length}/2)`}
            onPressed={openCompare}
            enabled={picked.length === 2}
            dataKey="gallery-compare-open"
          />
        }
      >
        {content()}
      </Scaffold>
    );
  }
  return (
    <Scaffold
      title="Fotoğraf Galerisi"
      actions={
        photos.length >= 2 && (
          <IconButton
            icon={compare}
            tooltip="Önce / sonra karşılaştır"
            onPressed={startCompare}
            dataKey="gallery-compare"
          />
        )
      }
      fab={<Fab icon={addAPhoto} label="Fotoğraf Ekle" onPressed={takePhotos} />}
    >
      {content()}
    </Scaffold>
  );
}
