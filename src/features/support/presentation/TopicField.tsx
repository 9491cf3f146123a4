import { useRef } from 'react';
import { useController } from '~/core/container';
import { useFormField } from '~/ui/form/useFormField';
import { SegmentedButton } from '~/ui/SegmentedButton';
import type { LiveChat } from '../LiveChat';
import classes from './TopicField.module.css';

const TOPICS = [
  { value: 'problem', label: 'Problem' },
  { value: 'question', label: 'Soru' },
  { value: 'idea', label: 'Fikir' },
];

/** What the new chat is about. */
export function TopicField({ chat }: { chat: LiveChat }) {
  const { topic } = useController(chat);
  const box = useRef<HTMLDivElement>(null);
  const error = useFormField({
    box,
    read: () => chat.state.topic,
    validator: (chosen) => (chosen ? undefined : 'Bir konu seçin: Problem, Soru ya da Fikir.'),
    reset: () => chat.choose(undefined),
  });
  return (
    <div ref={box} className={classes.field}>
      <p className={classes.caption}>Konu</p>
      <SegmentedButton
        label="Konu"
        segments={TOPICS}
        value={topic}
        onChanged={(chosen) => chat.choose(chosen)}
        onCleared={() => chat.choose(undefined)}
        dataKey="live-chat-topic"
      />
      {error && (
        <p className={classes.error} role="alert">
          {error}
        </p>
      )}
    </div>
  );
}
