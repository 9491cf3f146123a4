import { useEffect } from 'react';
import { useAppContext } from '~/core/router';
import type { JsonObject } from '~/core/utils/json';
import { useLatest } from '~/core/utils/useLatest';
import { keptFormsProvider, type WritableForm } from './KeptForms';

/**
 * Has what no field or control of a page holds outlive an app that the phone ends, such as the texts of a step that is
 * not shown. `name` tells it from others there.
 */
export function useKeptForm(name: string, form: WritableForm): void {
  const context = useAppContext();
  const write = useLatest(() => form.write());
  const restore = useLatest((written: JsonObject) => form.restore(written));
  const { isDone } = form;
  useEffect(() => {
    const forms = context.container.read(keptFormsProvider);
    return forms.join({ context, name, write, restore, isDone });
  }, [context, name, isDone]);
  useEffect(() => context.container.read(keptFormsProvider).settle());
}
