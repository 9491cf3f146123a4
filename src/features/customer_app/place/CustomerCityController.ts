import { trProvinceNames } from '~/core/constants/turkishLocations';
import { controllerProvider, provider, StateController, stateProvider } from '~/core/container';
import type { LatLng } from '~/domain/entities/DirectoryBusiness';
import { platform } from '~/platform';

const CITY = 'ravelo_customer_city';

/** The province whose workshops a vehicle owner looks for; none means all. */
export class CustomerCityController extends StateController<string | undefined> {
  #chosen = false;

  constructor() {
    super(undefined);
    void this.#load();
  }

  async #load(): Promise<void> {
    const stored = await platform.preferences.text(CITY).catch(() => undefined);
    if (!this.#chosen && stored && trProvinceNames.includes(stored)) this.state = stored;
  }

  async set(city: string | undefined): Promise<void> {
    this.#chosen = true;
    this.state = city;
    await (city ? platform.preferences.set(CITY, city) : platform.preferences.remove(CITY)).catch(() => {});
  }
}

export const customerCityProvider = controllerProvider(() => new CustomerCityController(), { name: 'customerCity' });

/** Where the phone was when somebody last asked. Never stored. */
export const customerPositionProvider = stateProvider<LatLng | undefined>(() => undefined, {
  name: 'customerPosition',
  autoDispose: false,
});

/** One for as long as the app runs: whoever has paid to be seen is shuffled alike on every page. */
export const stripSeedProvider = provider(() => Math.floor(Math.random() * 2 ** 30), { name: 'stripSeed' });
