/*
 * Shows three numbered lines of advice in an orange `TintedNote`, with a close button as its
 * action. It keeps no state: closing only calls `onDismiss`, so whoever renders it must stop doing
 * so.
 */
import bolt from 'icon:bolt';
import close from 'icon:close';
import { SignalColor } from '~/core/theme/SignalColor';
import { IconButton } from '~/ui/IconButton';
import { TintedNote } from './TintedNote';

/**
 * Each line is also its React key, so no two may be equal. The numbers come from the position: the
 * first is shown as "1. Plakayı…".
 */
const LINES = [
  'Plakayı yazın ya da kamerayla okutun.',
  'Kayıtlı araçsa bilgiler kendiliğinden dolar.',
  'Kaydet deyin — iş emri açılır, fotoğrafı sonra eklersiniz.',
];

/** The whole page in three lines, for the first time. */
export function TipCard({ onDismiss }: { onDismiss: () => void }) {
  return (
    <TintedNote
      color={SignalColor.orange}
      icon={bolt}
      action={<IconButton icon={close} tooltip="Anladım" onPressed={onDismiss} dataKey="intake-tip-dismiss" />}
      dataKey="intake-tip"
    >
      {LINES.map((line, i) => (
        <p key={line}>{`${i + 1}. ${line}`}</p>
      ))}
    </TintedNote>
  );
}
