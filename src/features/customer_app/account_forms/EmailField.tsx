/*
 * Sets up a TextField for an address, with matching keyboard, autofill and no automatic capitals,
 * and checks it with emailError. The caller owns the controller and thereby the text.
 */
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { emailError } from './fieldRules';

interface EmailFieldProps {
  controller: TextController;
  label?: string;
  enabled?: boolean;
}

export function EmailField({ controller, label = 'E-posta', enabled }: EmailFieldProps) {
  return (
    <TextField
      controller={controller}
      label={label}
      inputMode="email"
      name="email"
      autoComplete="email"
      autoCapitalize="none"
      validator={emailError}
      enabled={enabled}
    />
  );
}
