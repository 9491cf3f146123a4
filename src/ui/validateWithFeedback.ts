import { AppHaptics } from '~/platform/AppHaptics';
import type { FormController } from '~/ui/form/FormController';

/** Checks a form, which shows its own errors; a wrong one can also be felt. */
export function validateWithFeedback(form: FormController): boolean {
  const valid = form.validate();
  if (!valid) void AppHaptics.error();
  return valid;
}
