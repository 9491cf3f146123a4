/*
 * Static page that CardProgramGate shows in place of its children while the card program is off;
 * it loads nothing.
 */
import badge from 'icon:badge';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';

export function CardProgramClosedScreen() {
  return (
    <Scaffold title="Bakım Kartları" dataKey="card-program-closed">
      <EmptyState
        icon={badge}
        title="Bakım kartı programı şu an kapalı."
        subtitle="Kart verme, okutma ve sevkiyat şu an yapılmıyor."
      />
    </Scaffold>
  );
}
