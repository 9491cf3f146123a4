/*
 * Offers the camera, a single gallery photo or several at once, and turns what the picker returns
 * into new vehicle photos. Each way first makes sure that a vehicle is chosen, then waits for the
 * picker, then passes the photos with their running reads to onTaken. Storing and sending are left
 * to the receiver. The caption belongs to single photos only and is emptied once one has been
 * handed over.
 */
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { platform } from '~/platform';
import type { PictureLimits } from '~/platform/PictureLimits';
import { Button } from '~/ui/Button';
import { flashShutter } from '~/ui/flashShutter';
import type { TextController } from '~/ui/form/TextController';
import { Note } from '~/ui/Note';
import { showAppSnack } from '~/ui/showAppSnack';
import { pickFailureText } from '../pickFailureText';
import classes from './PhotoCaptureScreen.module.css';
import type { TakenPhoto } from './usePhotoUploads';

/**
 * Both sides have the same bound, so upright and wide photos are treated alike.
 */
const LIMITS: PictureLimits = { quality: 80, maxWidth: 1920, maxHeight: 1920 };

type ChosenDetails = Pick<VehiclePhoto, 'serviceOrderId' | 'category' | 'uploadedBy' | 'isShareable'>;

interface PhotoSourcesProps {
  /** Without one, the user is told to choose it. */
  vehicleId?: string;
  /** Of all photos that come next. */
  details: ChosenDetails;
  /** Of a single photo, and empty after it. */
  caption: TextController;
  onTaken: (photos: readonly TakenPhoto[]) => void;
}

/** Where photos come from: the camera, or one or several of the gallery. */
export function PhotoSources({ vehicleId, details, caption, onTaken }: PhotoSourcesProps) {
  const context = useAppContext();
  const [picksSeveral, setPicksSeveral] = useState(false);

  /** Asked before the camera opens: a photo of no vehicle would be lost. */
  const chosenVehicle = () => {
    if (!vehicleId) showAppSnack(context, 'Önce araç seçin.', 'warning');
    return vehicleId;
  };
  const take = async (source: 'camera' | 'gallery') => {
    const ofVehicle = chosenVehicle();
    if (!ofVehicle) return;
    try {
      // An empty result ends the attempt without a message, and the caption stays for the next
      // one.
      const [copy] = await platform.picturePicker.choose(source, LIMITS);
      if (!copy) return;
      flashShutter();
      const photo = { ...newPhoto(ofVehicle, details), caption: caption.text.trim() || undefined };
      // The read is started here but not awaited, so the next photo can be taken at once. If it
      // fails later, the catch below doesn't see it.
      onTaken([{ photo, reading: copy() }]);
      // Comes last, so that a failed pick leaves the text in place. A caption of spaces alone was
      // turned into undefined above.
      caption.text = '';
    } catch (error) {
      // The picker may outlast the page, and then there is nowhere left to show the message.
      if (context.mounted) showAppSnack(context, pickFailureText(error, source), 'error');
    }
  };
  const pickSeveral = async () => {
    const ofVehicle = chosenVehicle();
    if (!ofVehicle) return;
    setPicksSeveral(true);
    try {
      const picked = await platform.picturePicker.choose('several', LIMITS);
      // These photos get no caption, as one text would hardly fit them all. The index goes into
      // the id, because several may be created within the same microsecond.
      onTaken(picked.map((copy, i) => ({ photo: newPhoto(ofVehicle, details, i), reading: copy() })));
    } catch {
      if (context.mounted) showAppSnack(context, 'Galeri kullanılamıyor.', 'error');
    } finally {
      // Runs on success and failure alike; otherwise the button would stay busy after an error.
      setPicksSeveral(false);
    }
  };

  const { label } = PhotoCategory[details.category];
  return (
    <>
      <div className={classes.buttons}>
        <Button icon={photoCamera} onPressed={() => void take('camera')}>
          Kamera
        </Button>
        <Button variant="outlined" icon={photoLibrary} onPressed={() => void take('gallery')}>
          Galeri
        </Button>
      </div>
      <Button variant="outlined" icon={photoLibrary} busy={picksSeveral} onPressed={() => void pickSeveral()}>
        Galeriden Toplu Yükle
      </Button>
      <Note dataKey="photo-bulk-hint">
        {`Seçilen fotoğraflar "${label}" olarak eklenir; sonra küçük resme dokunup türünü tek tek değiştirebilirsiniz.`}
      </Note>
    </>
  );
}

/**
 * Builds a photo that is so far only on this device. Its id is the time in whole microseconds
 * followed by the index: 1700000000123456789 nanoseconds and index 2 give '17000000001234562'. It
 * is made here, so a photo can be told apart before any server has seen it.
 */
function newPhoto(vehicleId: string, details: ChosenDetails, index = 0): VehiclePhoto {
  const takenAt = AppClock.now();
  return {
    ...details,
    id: `${takenAt.epochNanoseconds / 1000n}${index}`,
    vehicleId,
    takenAt,
    syncStatus: 'localOnly',
  };
}
