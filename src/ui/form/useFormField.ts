import { type RefObject, use, useEffect, useState } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import { FormContext } from './Form';

interface FormFieldOptions<T> {
  /** The control, or a box around it: where the form leads when the value is wrong. */
  box: RefObject<HTMLElement | null>;
  /** Reads the value as it is now. */
  read: () => T;
  validator?: (value: T) => string | undefined;
  /** Puts the first value back. */
  reset: () => void;
}

/**
 * Lets a control take part in the form that it stands in. Returns its error, which goes as soon as the value changes.
 */
export function useFormField<T>({ box, read, validator, reset }: FormFieldOptions<T>): string | undefined {
  const form = use(FormContext);
  const [failure, setFailure] = useState<{ value: T; error: string }>();
  const validate = useLatest(() => {
    const value = read();
    const error = validator?.(value);
    setFailure(error === undefined ? undefined : { value, error });
    return error === undefined;
  });
  const putBack = useLatest(() => {
    setFailure(undefined);
    reset();
  });
  useEffect(() => form?.add({ element: () => box.current, validate, reset: putBack }), [form, box]);
  if (failure && !Object.is(failure.value, read())) setFailure(undefined);
  return failure?.error;
}
