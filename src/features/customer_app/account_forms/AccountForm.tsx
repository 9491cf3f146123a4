/*
 * Puts the caller's fields into a form inside a titled page of limited width. The form object is
 * created here, so a page supplies only its fields and what happens on submit.
 */
import type { ReactNode } from 'react';
import { Form, type FormProps, useForm } from '~/ui/form/Form';
import { Scaffold } from '~/ui/Scaffold';

interface AccountFormProps extends Pick<FormProps, 'onSubmit' | 'submitsOnEnter'> {
  title: string;
  children: ReactNode;
}

/** A page of the vehicle owner's account that is one form. */
export function AccountForm({ title, onSubmit, submitsOnEnter, children }: AccountFormProps) {
  const form = useForm();
  return (
    <Scaffold title={title} contentWidth={460}>
      <Form form={form} onSubmit={onSubmit} submitsOnEnter={submitsOnEnter}>
        {children}
      </Form>
    </Scaffold>
  );
}
