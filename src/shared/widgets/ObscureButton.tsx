/*
 * Draws a toggle from `obscure` and keeps no state, so the parent has to store what `onChanged`
 * reports.
 */
import visibility from 'icon:visibility';
import visibilityOff from 'icon:visibility_off';
import { IconButton } from '~/ui/IconButton';

interface ObscureButtonProps {
  obscure: boolean;
  onChanged: (obscure: boolean) => void;
}

/** The eye in a password field. */
export function ObscureButton({ obscure, onChanged }: ObscureButtonProps) {
  // Icon and tooltip tell what a press will do, not the present state.
  return (
    <IconButton
      icon={obscure ? visibility : visibilityOff}
      tooltip={obscure ? 'Şifreyi göster' : 'Şifreyi gizle'}
      onPressed={() => onChanged(!obscure)}
    />
  );
}
