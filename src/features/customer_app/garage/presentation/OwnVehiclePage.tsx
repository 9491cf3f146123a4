import directionsCar from 'icon:directions_car';
import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';
import { AccountLoaded } from '../../session/AccountLoaded';
import { useHasNewTerms } from '../../session/useHasNewTerms';
import { garageProvider } from '../garageProviders';

interface OwnVehiclePageProps {
  id: number;
  /** Of the page while there is no vehicle to show. */
  title: string;
  /** The vehicle's own page. */
  children: (vehicle: GarageVehicle) => ReactNode;
}

/** A page about one vehicle of the garage. There is no request for a single one. */
export function OwnVehiclePage({ id, title, children }: OwnVehiclePageProps) {
  const vehicle = useWatch(garageProvider, ({ value }) => value?.find((known) => known.id === id));
  const hasNewTerms = useHasNewTerms();
  if (vehicle) return children(vehicle);
  return (
    <Scaffold title={title} contentWidth={hasNewTerms ? 640 : undefined}>
      <AccountLoaded source={garageProvider} failure="Araç yüklenemedi">
        {() => <EmptyState icon={directionsCar} title="Bu araç garajında yok" />}
      </AccountLoaded>
    </Scaffold>
  );
}
