import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { CustomerPasswordHint } from './CustomerPasswordHint';
import { presentError } from './fieldRules';

/** Has somebody who is signed in show that the account is theirs. */
export const CurrentPasswordField = ({ controller }: { controller: TextController }) => (
  <>
    <TextField
      controller={controller}
      label="Şifren"
      obscure
      name="password"
      autoComplete="current-password"
      validator={presentError()}
    />
    <CustomerPasswordHint />
  </>
);
