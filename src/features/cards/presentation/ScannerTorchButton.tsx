/*
 * Switches the torch of the scanner it shares with the page. The icon and the enabled state follow
 * the scanner through useController, so the button stays disabled until there is a camera.
 */
import flashOff from 'icon:flash_off';
import flashOn from 'icon:flash_on';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { QrScanner } from '~/shared/widgets/QrScanner';
import { IconButton } from '~/ui/IconButton';
import { showAppSnack } from '~/ui/showAppSnack';

export function ScannerTorchButton({ scanner }: { scanner: QrScanner }) {
  const context = useAppContext();
  const { camera, torchOn } = useController(scanner);
  // The catch turns a refusal into a notice, which lets onPressed drop the promise without an
  // unhandled rejection.
  const toggle = () => scanner.toggleTorch().catch(() => showAppSnack(context, 'Bu cihazda fener açılamadı.', 'error'));
  return (
    <IconButton
      icon={torchOn ? flashOn : flashOff}
      tooltip="Fener"
      enabled={camera !== undefined}
      onPressed={() => void toggle()}
    />
  );
}
