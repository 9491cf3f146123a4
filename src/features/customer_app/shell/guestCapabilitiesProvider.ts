import { futureProvider } from '~/core/container';
import { onlyObject } from '~/core/utils/json';
import { publicClient } from '~/data/api/openClients';

export type GuestCapability = 'quote_center' | 'booking_calendar';

/** What the server has switched on for vehicle owners, asked once a run. */
export const guestCapabilitiesProvider = futureProvider(
  async (): Promise<ReadonlySet<string>> => {
    const { data } = await publicClient().get('/public/capabilities');
    const capabilities = onlyObject(onlyObject(data)?.data) ?? {};
    return new Set(Object.keys(capabilities).filter((name) => capabilities[name] === true));
  },
  { name: 'guestCapabilities', autoDispose: false },
);
