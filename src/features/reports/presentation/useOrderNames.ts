import { useMemo } from 'react';
import { useWatch } from '~/core/container';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { customersProvider } from '~/features/providers/customers';
import { vehiclesProvider } from '~/features/providers/vehicles';

/** What orders are known by in a list: the plate and the customer, as soon as these are there. */
export function useOrderNames() {
  const vehicles = useWatch(vehiclesProvider(), ({ value }) => value);
  const customers = useWatch(customersProvider, ({ value }) => value);
  return useMemo(() => {
    const plates = new Map(vehicles?.map(({ id, plateDisplay }) => [id, plateDisplay]));
    const names = new Map(customers?.map(({ id, fullName }) => [id, fullName]));
    return {
      plateOf: ({ vehicleId }: ServiceOrder) => plates.get(vehicleId) || '—',
      customerOf: ({ customerId }: ServiceOrder) => names.get(customerId) || '-',
    };
  }, [vehicles, customers]);
}
