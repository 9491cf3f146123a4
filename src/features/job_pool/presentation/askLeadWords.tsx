/*
 * Opens a text dialog for a question or for an answer, and passes what is confirmed on to the
 * caller's accept. The callers get no promise back: router.show is given accept, and its own
 * result is dropped. Both dialogs share the settings in FIELD and differ in their texts, keys and
 * length limits.
 */
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import type { Accept } from '~/core/router/AppRouter';
import type { JobPoolAnswer } from '~/domain/repositories/JobPoolRepository';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { TextDialog } from '~/ui/TextDialog';

/** What the member wants to know of the poster. */
export function askQuestion({ router }: AppContext, accept: Accept<string>): void {
  void router.show(<QuestionDialog />, accept);
}

/**
 * The text and the choice of who may see it arrive together as one value.
 */
export function askAnswer({ router }: AppContext, accept: Accept<JobPoolAnswer>): void {
  void router.show(<AnswerDialog />, accept);
}

/**
 * Spread first in both dialogs, so a prop written after it there would win over the one here.
 */
const FIELD = {
  confirmLabel: 'Gönder',
  maxLines: 3,
  counter: true,
  autoCapitalize: 'sentences',
  autoFocus: true,
} as const;

function QuestionDialog() {
  const { close } = useLayer<string>();
  return (
    <TextDialog
      {...FIELD}
      title="Soru Sor"
      hint="Örn: Parça sizden mi bizden mi?"
      maxLength={300}
      dataKey="pool-question-text"
      confirmKey="pool-question-send"
      onConfirmed={close}
    />
  );
}

function AnswerDialog() {
  const { close } = useLayer<JobPoolAnswer>();
  // Starts with the narrower audience, so an answer goes to all workshops only if the member picks
  // that.
  const [visibility, setVisibility] = useState<JobPoolAnswer['visibility']>('asker');
  return (
    <TextDialog
      {...FIELD}
      title="Cevapla"
      hint="Cevabınız"
      maxLength={500}
      dataKey="pool-answer-text"
      confirmKey="pool-answer-send"
      onConfirmed={(text) => close({ text, visibility })}
    >
      <RadioGroup label="Kim görsün" value={visibility} onChanged={setVisibility}>
        <RadioTile flush value="asker" title="Yalnız soran görsün" />
        <RadioTile flush value="all" title="Tüm işletmeler görsün" />
      </RadioGroup>
    </TextDialog>
  );
}
