import type { ReactNode } from 'react';
import { validateWithFeedback } from '~/core/widgets/validateWithFeedback';
import { Form, type FormProps, useForm } from '~/ui/form/Form';
import { Scaffold } from '~/ui/Scaffold';

interface AccountFormProps extends Pick<FormProps, 'submitsOnEnter'> {
  title: string;
  /** Only with every field filled in as it should be. */
  onSubmit?: () => void;
  children: ReactNode;
}

/** A page of the vehicle owner's account that is one form. */
export function AccountForm({ title, onSubmit, submitsOnEnter, children }: AccountFormProps) {
  const form = useForm();
  const submit = () => {
    if (validateWithFeedback(form)) onSubmit?.();
  };
  return (
    <Scaffold title={title} contentWidth={460}>
      <Form form={form} onSubmit={submit} submitsOnEnter={submitsOnEnter}>
        {children}
      </Form>
    </Scaffold>
  );
}
