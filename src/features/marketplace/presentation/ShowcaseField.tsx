import type { ComponentProps } from 'react';
import { useController } from '~/core/container';
import { TextField } from '~/ui/TextField';
import type { ShowcaseDraft } from '../ShowcaseDraft';

interface ShowcaseFieldProps extends Omit<ComponentProps<typeof TextField>, 'name' | 'onChanged'> {
  draft: ShowcaseDraft;
  /** As the server calls it. */
  name: string;
}

/** A text of the showcase, with what the server has said against it until somebody edits it. */
export function ShowcaseField({ draft, name, error, ...field }: ShowcaseFieldProps) {
  const { fieldErrors } = useController(draft);
  return <TextField {...field} error={fieldErrors[name] ?? error} onChanged={() => draft.forgive(name)} />;
}
