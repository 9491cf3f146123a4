/*
 * Puts a question with one or more text fields in a dialog and sends the answers from there. `ask`
 * opens it and resolves with the outcome; inside, `submit` validates the fields, collects their
 * texts and passes the request to `useAccountRequest`, which supplies the busy state and the error
 * line. What differs between questions lies in `send`, `onDone` and the validators that the caller
 * provides.
 */
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { Form, useForm } from '~/ui/form/Form';
import { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { validateWithFeedback } from '~/ui/validateWithFeedback';
import { accountErrorText } from '../accountErrorText';

interface Answer {
  readonly label: string;
  /**
   * Gets the text just as it would be sent, and returns the error to show or undefined.
   */
  readonly validator: (text: string) => string | undefined;
  readonly initial?: string;
  /** Hidden, and sent to the letter; anything else loses the blanks around it. */
  readonly isPassword?: boolean;
  readonly inputMode?: 'tel';
  readonly autoComplete?: 'name' | 'tel' | 'current-password' | 'new-password';
}

interface Question {
  readonly title: string;
  readonly message?: string;
  readonly answers: readonly Answer[];
  /** Of the button that sends them. */
  readonly label: string;
  /**
   * Receives one text per answer, in the order of `answers`. What it resolves to becomes the
   * outcome of `ask`; if it rejects, the dialog stays.
   */
  readonly send: (...texts: string[]) => Promise<string>;
  /** Hears of the outcome even if the question has gone meanwhile. */
  readonly onDone?: (outcome: string) => void;
}

/** Asks for something and sends it; stays open until the server agrees. Gives what `send` gave, or none. */
export const ask = ({ router }: AppContext, question: Question): Promise<string | undefined> =>
  router.show<string>(<AskDialog {...question} />);

function AskDialog({ title, message, answers, label, send: sendAnswers, onDone }: Question) {
  const { close } = useLayer<string>();
  const form = useForm();
  // The controllers are made once, on the first render, so later renders for busy or error keep
  // what was typed.
  const [fields] = useState(() => answers.map((answer) => ({ ...answer, text: new TextController(answer.initial) })));
  const { busy, error, send } = useAccountRequest(accountErrorText);

  const submit = () => {
    // The last field can submit without the button, so the busy check is needed here as well to
    // prevent a second request.
    if (busy || !validateWithFeedback(form)) return;
    const texts = fields.map(({ text, isPassword }) => (isPassword ? text.text : text.text.trim()));
    const request = async () => {
      const outcome = await sendAnswers(...texts);
      // Called within the request and not after `close`, so it does not depend on the dialog still
      // being there.
      onDone?.(outcome);
      return outcome;
    };
    void send(request, close);
  };

  // Validators see the text trimmed by the same rule as in `submit`, so what was checked is what
  // gets sent. Labels serve as keys and must differ within one question.
  return (
    <ConfirmDialog title={title} confirmLabel={label} busy={busy} onConfirmed={submit}>
      <Form form={form}>
        {message && <p>{message}</p>}
        {fields.map(({ text, isPassword, validator, ...field }, i) => (
          <TextField
            key={field.label}
            controller={text}
            label={field.label}
            obscure={isPassword}
            inputMode={field.inputMode}
            autoComplete={field.autoComplete}
            validator={(typed) => validator(isPassword ? typed : typed.trim())}
            onSubmitted={i === fields.length - 1 ? submit : undefined}
          />
        ))}
        <ErrorLine text={error} />
      </Form>
    </ConfirmDialog>
  );
}
