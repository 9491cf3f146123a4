/*
 * Draws the login name input with its label, keyboard and autofill hints, while the caller owns
 * the controller and reads the text from it.
 */
import person from 'icon:person';
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';

interface LoginNameFieldProps {
  controller: TextController;
  enabled?: boolean;
  large?: boolean;
  dataKey?: string;
}

/** What staff sign in with: an e-mail address or a phone number. */
export function LoginNameField({ controller, enabled, large, dataKey }: LoginNameFieldProps) {
  // Trimming happens only for the check: "  " is refused, but " 0532" stays in the controller with
  // its space, and callers trim where they need to.
  return (
    <TextField
      controller={controller}
      label="E-posta veya Telefon"
      icon={person}
      inputMode="email"
      name="username"
      autoComplete="username"
      autoCapitalize="none"
      validator={(text) => (text.trim() ? undefined : 'E-posta veya telefon girin')}
      enabled={enabled}
      large={large}
      dataKey={dataKey}
    />
  );
}
