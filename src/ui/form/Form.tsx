import { createContext, type ReactNode, use, useState } from 'react';
import { AppHostContext } from '~/core/router/AppContext';
import { Parts } from '~/core/widgets/Parts';
import { FormController } from './FormController';

export const FormContext = createContext<FormController | undefined>(undefined);

export function useForm(): FormController {
  const [form] = useState(() => new FormController());
  return form;
}

interface FormProps {
  form: FormController;
  /** Called by a `<Button type="submit">`. Validates nothing by itself. */
  onSubmit?: () => void;
  children: ReactNode;
  className?: string;
}

/** Holds fields that are checked and put back together. */
export function Form({ form, onSubmit, children, className }: FormProps) {
  const messenger = use(AppHostContext)?.messenger;
  return (
    <form
      ref={form.attach}
      className={className}
      noValidate
      onSubmit={(event) => {
        event.preventDefault();
        // The keyboard's done key has been pressed: let the keyboard go.
        if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur();
        // What the last try came to says nothing about this one.
        messenger?.hide();
        onSubmit?.();
      }}
    >
      <FormContext value={form}>
        <Parts>{children}</Parts>
      </FormContext>
    </form>
  );
}
