import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { ensureVehicleAiConsent } from '~/features/vehicle_recognition/ensureVehicleAiConsent';
import { useSave } from '~/ui/saving/useSave';

interface CameraEntrance {
  readonly isOpen: boolean;
  /** `takePhotos` says whether all of them are saved. It begins once the member has agreed that photos may be sent. */
  readonly open: (takePhotos: () => Promise<boolean | undefined>, onSaved?: () => void) => void;
}

/** The camera by which vehicles are taken in; none for workshops without it. */
export function useIntakeCamera(): CameraEntrance | undefined {
  const context = useAppContext();
  const isOffered = useWatch(currentBusinessProvider, (business) => business?.vehiclePhotoRecognitionAvailable);
  const { saving: isOpen, save } = useSave();
  const open: CameraEntrance['open'] = (takePhotos, onSaved) =>
    void save(async () => (await ensureVehicleAiConsent(context)) && takePhotos(), {
      changesData: false,
      failed: errorText,
      onSaved: (isSaved) => isSaved && onSaved?.(),
    });
  return isOffered ? { isOpen, open } : undefined;
}
