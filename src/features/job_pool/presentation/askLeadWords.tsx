import { type ReactNode, useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { TextField } from '~/ui/TextField';

/** Who gets to read an answer. */
type Visibility = 'asker' | 'all';

interface Answer {
  readonly text: string;
  readonly visibility: Visibility;
}

/** What the member wants to know of the poster; none when the dialog is closed without it. */
export const askQuestion = ({ router }: AppContext): Promise<string | undefined> => router.show(<QuestionDialog />);

export const askAnswer = ({ router }: AppContext): Promise<Answer | undefined> => router.show(<AnswerDialog />);

function QuestionDialog() {
  const { close } = useLayer<string>();
  return (
    <WordsDialog
      title="Soru Sor"
      hint="Örn: Parça sizden mi bizden mi?"
      maxLength={300}
      keyPrefix="pool-question"
      onSend={close}
    />
  );
}

function AnswerDialog() {
  const { close } = useLayer<Answer>();
  const [visibility, setVisibility] = useState<Visibility>('asker');
  return (
    <WordsDialog
      title="Cevapla"
      hint="Cevabınız"
      maxLength={500}
      keyPrefix="pool-answer"
      onSend={(text) => close({ text, visibility })}
    >
      <RadioGroup label="Kim görsün" value={visibility} onChanged={setVisibility}>
        <RadioTile flush value="asker" title="Yalnız soran görsün" />
        <RadioTile flush value="all" title="Tüm işletmeler görsün" />
      </RadioGroup>
    </WordsDialog>
  );
}

interface WordsDialogProps {
  title: string;
  hint: string;
  maxLength: number;
  /** Begins the keys of the field and the button. */
  keyPrefix: string;
  onSend: (text: string) => void;
  /** Below the field. */
  children?: ReactNode;
}

function WordsDialog({ title, hint, maxLength, keyPrefix, onSend, children }: WordsDialogProps) {
  const { dismiss } = useLayer();
  const words = useTextController();
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant="text" onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button onPressed={() => onSend(words.text.trim())} dataKey={`${keyPrefix}-send`}>
            Gönder
          </Button>
        </>
      }
    >
      <TextField
        controller={words}
        hint={hint}
        maxLines={3}
        maxLength={maxLength}
        counter
        autoCapitalize="sentences"
        autoFocus
        dataKey={`${keyPrefix}-text`}
      />
      {children}
    </Dialog>
  );
}
