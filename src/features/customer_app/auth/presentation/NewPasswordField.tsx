import { passwordError } from '~/features/customer_app/account_forms/fieldRules';
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';

export function NewPasswordField({ controller, label }: { controller: TextController; label: string }) {
  return (
    <TextField
      controller={controller}
      label={label}
      helper="En az 8 karakter; harf ve rakam"
      obscure
      name="password"
      autoComplete="new-password"
      validator={passwordError}
    />
  );
}
