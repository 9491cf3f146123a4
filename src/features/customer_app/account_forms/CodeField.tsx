import { digitsOf } from '~/core/utils/digitsOf';
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { codeError } from './fieldRules';

interface CodeFieldProps {
  controller: TextController;
  label?: string;
  /** What to say while it does not hold six digits. */
  error?: string;
}

/** Takes the six digits that came by e-mail. */
export function CodeField({ controller, label = 'Kod', error }: CodeFieldProps) {
  return (
    <TextField
      controller={controller}
      label={label}
      inputMode="numeric"
      name="code"
      autoComplete="one-time-code"
      format={(text) => digitsOf(text).slice(0, 6)}
      validator={codeError(error)}
    />
  );
}
