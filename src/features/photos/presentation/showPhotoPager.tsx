/*
 * Opens a full-screen dialog that pages through a list of photos. The view keeps the current index
 * as its state, and turning a page updates it, which redraws the position in the title and the
 * details in the footer along with the picture. The returned promise settles once the router is
 * done showing the dialog.
 */
import { useState } from 'react';
import type { AppContext } from '~/core/router';
import { clamp } from '~/core/utils/clamp';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { PhotoDialog } from '~/shared/widgets/PhotoDialog';
import { PhotoPages } from './PhotoPages';

/** Opens one of the photos on the whole screen, with the others beside it. */
export async function showPhotoPager(
  { router }: AppContext,
  photos: readonly VehiclePhoto[],
  startIndex: number,
): Promise<void> {
  // With no photos the upper bound below would be -1, and the view would have no photo to
  // describe.
  if (photos.length === 0) return;
  // Keeps the start inside the list: of 3 photos, a start of 7 opens the last at index 2, and -1,
  // as findIndex gives for no match, opens the first.
  const first = clamp(startIndex, 0, photos.length - 1);
  await router.show(<PhotoPagerView photos={photos} startIndex={first} />);
}

function PhotoPagerView({ photos, startIndex }: { photos: readonly VehiclePhoto[]; startIndex: number }) {
  // The start index counts only for the first render; after that the pages move it through
  // setIndex. It is zero-based, so index 2 of 5 reads "3 / 5". The footer relies on it staying
  // within the list.
  const [index, setIndex] = useState(startIndex);
  const position = (
    <span aria-live="polite" data-key="photo-pager-index">
      {index + 1} / {photos.length}
    </span>
  );
  return (
    <PhotoDialog title={position} footer={<PhotoInfo photo={photos[index]!} />}>
      <PhotoPages photos={photos} index={index} onTurned={setIndex} />
    </PhotoDialog>
  );
}

function PhotoInfo({ photo: { caption, category, takenAt, uploadedBy } }: { photo: VehiclePhoto }) {
  return (
    <>
      {caption && <p style={{ fontWeight: 700 }}>{caption}</p>}
      <p>Kategori: {PhotoCategory[category].label}</p>
      <p>Tarih: {FormatUtils.dateTime(takenAt)}</p>
      <p>Ekleyen: {uploadedBy}</p>
    </>
  );
}
