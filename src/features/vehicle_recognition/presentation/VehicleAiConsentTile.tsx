/*
 * Shows the stored consent as a switch in the settings. Switching on goes through the same dialog
 * as a photo fill, switching off writes the refusal directly.
 */
import wandStars from 'icon:wand_stars';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { ensureVehicleAiConsent, revokeVehicleAiConsent } from '../ensureVehicleAiConsent';
import { vehicleAiConsentProvider } from '../VehicleAiConsentStore';

/** Gives or takes back the consent to send photos of vehicles. Takes no room where they are not recognised. */
export function VehicleAiConsentTile() {
  const business = useWatch(currentBusinessProvider);
  // The inner component keeps the consent from being watched where there is no recognition.
  return business?.vehiclePhotoRecognitionAvailable && <ConsentSwitch />;
}

function ConsentSwitch() {
  const context = useAppContext();
  const consent = useWatch(vehicleAiConsentProvider);
  const { saving, save } = useSave();
  // Does not move the switch itself. Its value follows the consent provider, which is invalidated
  // after a write, so closing the dialog unanswered leaves it off.
  const toggle = (on: boolean) =>
    save<unknown>(() => (on ? ensureVehicleAiConsent(context) : revokeVehicleAiConsent(context)), {
      changesData: false,
    });
  return (
    <SwitchTile
      icon={wandStars}
      title="Fotoğrafla araç tanıma"
      subtitle="Fotoğraf, plakası kapatılıp yapay zekâ hizmetine gönderilir. Kapalıyken bilgileri elle yazarsınız."
      value={consent.value === 'granted'}
      onChanged={(on) => void toggle(on)}
      enabled={consent.hasValue && !saving}
      dataKey="settings-vehicle-ai-consent"
    />
  );
}
