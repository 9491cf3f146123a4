/*
 * Switches the torch through the scanner and shows its state by icon, color and tooltip.
 */
import flashOff from 'icon:flash_off';
import flashOn from 'icon:flash_on';
import { useController } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { IconButton } from '~/ui/IconButton';
import type { PlateScanner } from '../PlateScanner';

export function TorchButton({ scanner }: { scanner: PlateScanner }) {
  // The look follows the scanner's state, not the press, so it stays as it was until the scanner
  // reports a change.
  const { torchOn } = useController(scanner);
  return (
    <IconButton
      icon={torchOn ? flashOn : flashOff}
      size={28}
      color={torchOn ? SignalColor.amber : undefined}
      tooltip={torchOn ? 'Feneri kapat' : 'Feneri aç'}
      onPressed={() => scanner.toggleTorch()}
      dataKey="plate-torch"
    />
  );
}
