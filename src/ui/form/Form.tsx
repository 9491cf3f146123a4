import { createContext, type FocusEvent, type KeyboardEvent, type ReactNode, use, useState } from 'react';
import { AppHostContext, StackItemContext } from '~/core/router/AppContext';
import { Parts } from '../Parts';
import { validateWithFeedback } from '../validateWithFeedback';
import classes from './Form.module.css';
import { FormController } from './FormController';
import { nextField } from './nextField';

export const FormContext = createContext<FormController | undefined>(undefined);

export function useForm(): FormController {
  const [form] = useState(() => new FormController());
  return form;
}

export interface FormProps {
  form: FormController;
  /** Called by a `<Button type="submit">`, once every field is filled in as it should be. */
  onSubmit?: () => void;
  /**
   * Has the keyboard submit from the last field. Only for what has one purpose and can be undone, such as signing in:
   * whoever ends a text means the text. What is typed there is not kept.
   */
  submitsOnEnter?: boolean;
  children: ReactNode;
  className?: string;
}

/**
 * Holds fields that stand one below the other, and are checked and put back together. The keyboard's enter key leads
 * from one to the next.
 */
export function Form({ form, onSubmit, submitsOnEnter = false, children, className }: FormProps) {
  const messenger = use(AppHostContext)?.messenger;
  const entries = use(StackItemContext)?.entries;
  form.isPassing = submitsOnEnter;
  const goOn = (event: KeyboardEvent) => {
    const { key, target: field, nativeEvent } = event;
    if (key !== 'Enter' || event.defaultPrevented || nativeEvent.isComposing) return;
    if (!(field instanceof HTMLInputElement)) return;
    const next = nextField(field);
    if (!next && submitsOnEnter) return;
    event.preventDefault();
    if (next) next.focus();
    else field.blur();
  };
  /** Phones promise to send the form with the last field's key. */
  const nameKey = ({ target: field }: FocusEvent) => {
    if (submitsOnEnter || !(field instanceof HTMLInputElement) || field.enterKeyHint || nextField(field)) return;
    field.enterKeyHint = 'done';
  };
  return (
    <form
      ref={form.attach}
      className={[classes.form, className].filter(Boolean).join(' ')}
      noValidate
      onKeyDown={goOn}
      onFocus={nameKey}
      onSubmit={(event) => {
        event.preventDefault();
        // The keyboard's done key has been pressed: let the keyboard go.
        if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur();
        // What the last try came to says nothing about this one.
        messenger?.hide();
        if (!validateWithFeedback(form)) return;
        if (entries && onSubmit) void entries.submitting(form, onSubmit);
        else onSubmit?.();
      }}
    >
      <FormContext value={form}>
        <Parts>{children}</Parts>
      </FormContext>
    </form>
  );
}
