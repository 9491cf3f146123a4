/*
 * Shows the planned and completed work texts of an order in an expandable card, or nothing if
 * neither has content.
 */
import notes from 'icon:notes';
import { useWatch } from '~/core/container';
import { orderProvider } from '~/features/providers/orders';
import { Card } from '~/ui/Card';
import { ExpansionTile } from '~/ui/ExpansionTile';
import classes from './PreviousNote.module.css';

/** What was written down about the work before it had lines of its own. */
export function PreviousNote({ orderId }: { orderId: string }) {
  // Only the value is used, so without an order both texts are undefined and the card stays away.
  const { value: order } = useWatch(orderProvider(orderId));
  // Trimming comes before the filter, so a text of mere spaces becomes empty and is dropped with
  // its caption.
  const texts = [
    { caption: 'Planlanan işlem', text: order?.plannedWork?.trim() },
    { caption: 'Yapılan işlem', text: order?.completedWork?.trim() },
  ].filter(({ text }) => text);
  if (texts.length === 0) return null;
  return (
    <Card>
      <ExpansionTile icon={notes} title={<b>Önceki not</b>} dataKey="previous-note">
        {texts.map(({ caption, text }) => (
          <div key={caption} className={classes.text}>
            <h3>{caption}</h3>
            <p>{text}</p>
          </div>
        ))}
      </ExpansionTile>
    </Card>
  );
}
