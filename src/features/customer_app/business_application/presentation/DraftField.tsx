import type { ComponentProps } from 'react';
import { useController } from '~/core/container';
import { TextField } from '~/ui/TextField';
import type { ApplicationDraft } from '../ApplicationDraft';

interface DraftFieldProps extends Omit<ComponentProps<typeof TextField>, 'controller' | 'error' | 'name'> {
  draft: ApplicationDraft;
  /** As the server calls it. */
  name: keyof ApplicationDraft['texts'];
}

/** Something that is typed for the application, with what the server says about it. */
export function DraftField({ draft, name, ...field }: DraftFieldProps) {
  const { fieldErrors } = useController(draft);
  return <TextField {...field} controller={draft.texts[name]} error={fieldErrors[name]} />;
}
