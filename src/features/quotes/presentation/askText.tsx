import { type AppContext, useLayer } from '~/core/router';
import type { Accept } from '~/core/router/AppRouter';
import { TextDialog } from '~/ui/TextDialog';

interface TextQuestion {
  title: string;
  hint: string;
  confirmLabel: string;
  /** Begins the keys of the field and the button. */
  keyPrefix: string;
  /** How many characters an answer needs; blanks around it do not count. */
  minLength?: number;
}

/** Asks for some sentences, which stand there until they have been taken. */
export function askText({ router }: AppContext, question: TextQuestion, accept: Accept<string>): void {
  void router.show(<Question {...question} />, accept);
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
