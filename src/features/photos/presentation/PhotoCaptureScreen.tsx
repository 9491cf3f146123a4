/*
 * Lets photos of a vehicle be added one after another, with a category, a caption and, for an
 * order, a choice to share them. A given vehicle leads straight to the form; otherwise a known
 * empty vehicle list is answered with another page. The form owns the choices and hands them to
 * PhotoSources, which gives each taken photo back through uploads.add. The same uploads object
 * feeds the status, the question before leaving and the newest photo of the stored list.
 * useKeptForm writes the choices down and puts them back when the page is restored.
 */
import arrowForward from 'icon:arrow_forward';
import lightbulb from 'icon:lightbulb';
import notes from 'icon:notes';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { readEnum } from '~/core/utils/enums';
import { isTrue, onlyText } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { startAddressProvider } from '~/features/kept/startAddressProvider';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { readForm, writtenForm } from '~/features/kept/writtenForm';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { OrderVehicleField } from '~/features/service_orders/presentation/OrderVehicleField';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { Stack } from '~/ui/Stack';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { CategoryStrip } from './CategoryStrip';
import { NoVehicleYet } from './NoVehicleYet';
import { PhotoSources } from './PhotoSources';
import { StoredPhotos } from './StoredPhotos';
import { showPhotoTipsSheet } from './showPhotoTipsSheet';
import { UploadStatus } from './UploadStatus';
import { useMayLeavePhotos } from './useMayLeavePhotos';
import { usePhotoUploads } from './usePhotoUploads';

/**
 * One reader for each choice that is kept. Writing and reading share this table, so a new choice
 * needs an entry here as well as a place in write and in restore below.
 */
const CHOICES = {
  vehicleId: onlyText,
  category: (category: unknown) => readEnum(PhotoCategory, category, 'front'),
  showAll: isTrue,
  sharesWithCustomer: isTrue,
};

interface PhotoCaptureScreenProps {
  /** Chosen on the page when absent. */
  vehicleId?: string;
  /** The photos are of the vehicle alone when absent. */
  orderId?: string;
}

/** Takes photos of a vehicle, one after the other: each is sent while the next is taken. */
export function PhotoCaptureScreen(props: PhotoCaptureScreenProps) {
  // The split into two components lets the vehicle list be watched only when no vehicle is given,
  // since a hook can't be called conditionally. An empty id counts as none.
  return props.vehicleId ? <PhotoCapture {...props} /> : <CaptureOfAnyVehicle {...props} />;
}

function CaptureOfAnyVehicle(props: PhotoCaptureScreenProps) {
  // While the list has no value, the comparison with 0 is false, so the form is shown; only a list
  // known to be empty leads to the other page.
  const hasNone = useWatch(vehiclesProvider(), ({ value }) => value?.length === 0);
  return hasNone ? <NoVehicleYet /> : <PhotoCapture {...props} />;
}

function PhotoCapture({ vehicleId: givenVehicleId, orderId }: PhotoCaptureScreenProps) {
  const context = useAppContext();
  const page = useLayer();
  const user = useWatch(currentUserProvider);
  // The given id is only the initial value: the field below can change it, and a later change of
  // the prop alone doesn't reach this state.
  const [vehicleId, setVehicleId] = useState(givenVehicleId);
  const [category, setCategory] = useState<PhotoCategory>('front');
  const [showAll, setShowAll] = useState(false);
  const [sharesWithCustomer, setSharesWithCustomer] = useState(false);
  // Shared with PhotoSources, which reads the text for a single photo and empties it afterwards.
  // It isn't among the kept choices.
  const caption = useTextController();
  // Follows the vehicle chosen on the page, not just the given one.
  const uploads = usePhotoUploads(vehicleId);
  const mayLeave = useMayLeavePhotos(uploads);
  useKeptForm('photos', {
    write: () => writtenForm({ vehicleId, category, showAll, sharesWithCustomer }, CHOICES),
    restore: (written) => {
      const entries = context.place?.entries;
      const beganHere = context.container.read(startAddressProvider) === '/photos/capture';
      // Whoever opens the page anew may stand before the next vehicle. Behind its camera, the app begins on it, and what
      // comes back to a page that has begun anew already was taken back.
      if (!givenVehicleId && !beganHere && entries?.begun.state === 0) {
        // Returns before any setter runs, so the written choices aren't applied to this form.
        entries.beginAnew({});
        return;
      }
      // Reached when a vehicle was given, when the app began on this page, or when the current
      // entry's state isn't 0. Without entries the choices are restored too, because the
      // comparison above is then false.
      const chosen = readForm(written, CHOICES);
      setVehicleId(chosen.vehicleId);
      setCategory(chosen.category);
      setShowAll(chosen.showAll);
      setSharesWithCustomer(chosen.sharesWithCustomer);
    },
    isDone: true,
  });

  const isDocument = category === 'document';
  // Sharing needs both an order and the right to manage vehicles. Without either, the switch isn't
  // drawn and the photos go out as not shareable.
  const mayShare = orderId !== undefined && RolePermissions.canManageVehicles(user?.access);
  // The user's wish is kept apart from what applies. With the switch on, choosing 'document' makes
  // this false, and choosing 'front' again makes it true without another tap. PhotoSources gets
  // this value, never the bare wish.
  const isShared = mayShare && sharesWithCustomer && !isDocument;

  // Stays on the page unless mayLeave agrees, so that uploads can have their say before the page
  // goes.
  const goBack = async () => {
    if (await mayLeave()) page.leave('/dashboard');
  };
  // Takes the id as an argument because orderId may be undefined; the button that calls this is
  // drawn only when there is one.
  const backToOrder = async (id: string) => {
    if (await mayLeave()) page.replace(path`/orders/${id}`);
  };

  return (
    <Scaffold
      title="Fotoğraf Ekle"
      contentWidth={560}
      actions={
        <IconButton
          icon={lightbulb}
          tooltip="Nasıl çekilir?"
          onPressed={() => showPhotoTipsSheet(context)}
          dataKey="photo-tips-open"
        />
      }
    >
      <Stack gap={14}>
        {!givenVehicleId && <OrderVehicleField id={vehicleId} onChanged={setVehicleId} />}
        <div>
          <Text heading weight={700} dataKey="photo-category-title">
            Fotoğraf türü: {PhotoCategory[category].label}
          </Text>
          <Note>Çekmeden önce aşağıdan türü seçin (sağa kaydırın).</Note>
        </div>
        <CategoryStrip value={category} onChanged={setCategory} showAll={showAll} onShowAll={setShowAll} />
        {mayShare && (
          <SwitchTile
            flush
            title="Müşterinin takip sayfasında göster"
            subtitle={
              isDocument
                ? 'Ruhsat/belge fotoğrafları müşteriyle paylaşılmaz; kişisel veri içerir.'
                : 'Kapalıysa fotoğraf yalnız işletmede kalır.'
            }
            value={isShared}
            onChanged={setSharesWithCustomer}
            enabled={!isDocument}
            dataKey="photo-share-switch"
          />
        )}
        <TextField
          controller={caption}
          label="Açıklama (opsiyonel)"
          hint="Örn: Sağ ön çamurluk çizik"
          icon={notes}
          autoCapitalize="sentences"
        />
        <PhotoSources
          vehicleId={vehicleId}
          details={{ serviceOrderId: orderId, category, uploadedBy: user?.fullName ?? '', isShareable: isShared }}
          caption={caption}
          onTaken={uploads.add}
        />
        <UploadStatus uploads={uploads} onBack={() => void goBack()} />
        <Text heading size={15} weight={800}>
          Eklenen Fotoğraflar
        </Text>
        <StoredPhotos
          key={vehicleId}
          vehicleId={vehicleId}
          orderId={orderId}
          newestId={uploads.lastUploadedId}
          offersAllCategories={showAll}
        />
        {orderId && (
          <Button variant="text" icon={arrowForward} onPressed={() => void backToOrder(orderId)}>
            İş Emrine Dön
          </Button>
        )}
      </Stack>
    </Scaffold>
  );
}
