/*
 * Shows the next expected visit as a tile, its time and workshop joined into one line by timeAnd;
 * the props are the non-null form of upcoming, so the caller has to check that there is one.
 */
import eventAvailable from 'icon:event_available';
import type { ServiceBook } from '~/domain/entities/ServiceBook';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { timeAnd } from '../bookTexts';

/** When the vehicle is expected at a workshop. */
export function UpcomingCard({ slot, businessName }: NonNullable<ServiceBook['upcoming']>) {
  return (
    <Card>
      <ListTile icon={eventAvailable} title="Sıradaki randevu" subtitle={timeAnd(slot, businessName)} />
    </Card>
  );
}
