import directionsCar from 'icon:directions_car';
import type { ReactNode } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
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
  const container = useContainer();
  const { value: vehicles, loading, error } = useWatch(garageProvider);
  useListenReloadError(garageProvider);
  const vehicle = vehicles?.find((known) => known.id === id);
  if (vehicle) return children(vehicle);
  return (
    <Scaffold title={title}>
      {vehicles && <EmptyState icon={directionsCar} title="Bu araç garajında yok" />}
      {!vehicles && loading && <CentredProgress />}
      {!vehicles && !loading && (
        <ErrorRetry error={error} title="Araç yüklenemedi" onRetry={() => container.invalidate(garageProvider)} />
      )}
    </Scaffold>
  );
}
