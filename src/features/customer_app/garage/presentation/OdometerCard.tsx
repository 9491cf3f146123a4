/*
 * Shows a vehicle's last odometer reading, or an invitation to enter the first one. The button
 * opens OdometerDialog with the last reading; the dialog saves by itself, and the card takes no
 * result from it.
 */
import speed from 'icon:speed';
import { useAppContext } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { BookOdometer } from '~/domain/entities/ServiceBook';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { odometerLine } from '../bookTexts';
import { OdometerDialog } from './OdometerDialog';

interface OdometerCardProps {
  vehicleId: number;
  /** The last reading; none when there was never one. */
  odometer: BookOdometer | undefined;
}

/**
 * What is shown depends on whether there is a reading, not on its number: one of 0 km is displayed
 * like any other and offers an update. Without a reading the dialog gets lastKm undefined.
 */
export function OdometerCard({ vehicleId, odometer }: OdometerCardProps) {
  const { router } = useAppContext();
  return (
    <Card dataKey="garage-odometer">
      <ListTile
        icon={speed}
        title={odometer ? FormatUtils.km(odometer.km) : 'Km girilmedi'}
        subtitle={
          odometer ? odometerLine(odometer) : "Göstergedeki km'yi girersen servis geçmişinle birlikte burada durur."
        }
        trailing={
          <Button
            variant="text"
            onPressed={() => void router.show(<OdometerDialog vehicleId={vehicleId} lastKm={odometer?.km} />)}
          >
            {odometer ? 'Güncelle' : 'Km gir'}
          </Button>
        }
      />
    </Card>
  );
}
