import { type AppContext, useLayer } from '~/core/router';
import { TextDialog } from '~/core/widgets/TextDialog';

interface TextQuestion {
  title: string;
  hint: string;
  confirmLabel: string;
  /** Begins the keys of the field and the button. */
  keyPrefix: string;
  /** How many characters an answer needs; blanks around it do not count. */
  minLength?: number;
}

/** Asks for some sentences; none when the dialog is closed without them. */
export function askText({ router }: AppContext, question: TextQuestion): Promise<string | undefined> {
  return router.show<string>(<Question {...question} />);
}

function Question({ keyPrefix, minLength, ...question }: TextQuestion) {
  const { close } = useLayer<string>();
  return (
    <TextDialog
      {...question}
      minAnswer={minLength}
      minLines={2}
      maxLines={4}
      maxLength={1_000}
      autoCapitalize="sentences"
      dataKey={`${keyPrefix}-text`}
      confirmKey={`${keyPrefix}-confirm`}
      onConfirmed={close}
    />
  );
}
