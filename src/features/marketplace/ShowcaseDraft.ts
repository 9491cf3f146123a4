import { type AsyncValue, StateController } from '~/core/container';
import { differences } from '~/data/api/withChanges';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { PriceBenchmarkKey } from '~/domain/entities/PriceBenchmarkKey';
import type { ServicePrice } from '~/domain/entities/ServicePrice';
import { foundedYearError, ShowcaseEstablishmentInput } from '~/domain/entities/ShowcaseEstablishmentInput';
import { ShowcaseValidationError } from '~/domain/entities/ShowcaseValidationError';
import type { MarketplaceRepository, ShowcaseChanges } from '~/domain/repositories/MarketplaceRepository';
import { TextController } from '~/ui/form/TextController';
import { addService, MOST_SERVICES } from './serviceList';
import { buildBenchmarkPrices, type FreePriceReading, parseFreePriceLines } from './servicePrices';
import { type WorkDay, workDaysFrom, workHoursFrom } from './workDays';

const MOST_BRANDS = 30;
const MOST_PRICES = 20;

interface ShowcaseChoices {
  readonly services: readonly string[];
  readonly days: readonly WorkDay[];
  readonly unresolvedHours: readonly string[];
  readonly vehicleTypes: readonly string[];
  readonly paymentMethods: readonly string[];
  readonly freeInspection: boolean;
  readonly showDeliveryCount: boolean;
  readonly phonePublic: boolean;
  /** What the server has refused, by the name of the field. */
  readonly fieldErrors: Readonly<Record<string, string>>;
  /** Whether it is known which services are compared, or that nobody can tell. Until then no price is sent. */
  readonly pricesReady: boolean;
  readonly priceKeys?: readonly PriceBenchmarkKey[];
  /** Stored prices of compared services whose fields can't be shown. */
  readonly keptPrices: readonly ServicePrice[];
}

export interface BenchmarkFields {
  readonly from: TextController;
  readonly to: TextController;
}

/** All that the form can change, each by itself: a colleague may be busy with the one next to it. */
type ShowcaseForm = Omit<ShowcaseChanges, 'establishment' | 'emergencyService' | 'emergencyHours'> &
  ShowcaseEstablishmentInput;

/** What the form holds, and how many of the typed prices can't be read. */
export interface ShowcaseReading {
  readonly typed: ShowcaseForm;
  readonly unreadPrices: number;
}

const priceLine = ({ service, fromTry, toTry }: ServicePrice) =>
  `${service} = ${fromTry}${toTry === undefined ? '' : `-${toTry}`}`;

const brandsIn = (typed: string) =>
  typed
    .split(',')
    .map((brand) => brand.trim())
    .filter(Boolean)
    .slice(0, MOST_BRANDS);

const servicesOf = ({ services }: MarketplaceProfile) =>
  services.filter((service) => service.trim()).slice(0, MOST_SERVICES);

const storedIn = (profile: MarketplaceProfile): ShowcaseForm => ({
  about: profile.about ?? '',
  services: servicesOf(profile),
  workingHours: profile.workingHours,
  whatsappPhone: profile.whatsappPhone ?? '',
  brandsServed: profile.brandsServed,
  vehicleTypes: profile.vehicleTypes,
  paymentMethods: profile.paymentMethods,
  servicePrices: profile.servicePrices,
  warrantyText: profile.warrantyText ?? '',
  freeInspection: profile.freeInspection,
  showDeliveryCount: profile.showDeliveryCount,
  phonePublic: profile.phonePublic ?? true,
  foundedYear: profile.foundedYear,
  addressBlock: profile.addressBlock,
  addressUnit: profile.addressUnit,
  addressHint: profile.addressHint,
});

const toChanges = ({
  foundedYear,
  addressBlock,
  addressUnit,
  addressHint,
  ...form
}: ShowcaseForm): ShowcaseChanges => ({
  ...form,
  establishment: { foundedYear, addressBlock, addressUnit, addressHint },
});

/** The showcase's texts and choices while somebody changes them. */
export class ShowcaseDraft extends StateController<ShowcaseChoices> {
  readonly about = new TextController();
  /** A service in the workshop's own words, before it is in the list. */
  readonly ownService = new TextController();
  readonly whatsapp = new TextController();
  readonly brands = new TextController();
  readonly otherPrices = new TextController();
  readonly warranty = new TextController();
  readonly foundedYear = new TextController();
  readonly block = new TextController();
  readonly unit = new TextController();
  readonly hint = new TextController();
  /** By the key of the compared service. */
  readonly benchmark = new Map<string, BenchmarkFields>();

  #isFilled = false;
  #areHoursTouched = false;
  /** What the form held when it was filled or saved. */
  #opened: ShowcaseForm = {};
  /** What a save has changed of which nobody knows whether it has arrived: typed back, it is a change once more. */
  readonly #unsettled = new Set<keyof ShowcaseForm>();

  constructor() {
    super({
      services: [],
      ...weekOf({}),
      vehicleTypes: [],
      paymentMethods: [],
      freeInspection: false,
      showDeliveryCount: false,
      phonePublic: true,
      fieldErrors: {},
      pricesReady: false,
      keptPrices: [],
    });
  }

  change(changes: Partial<ShowcaseChoices>): void {
    this.state = { ...this.state, ...changes };
  }

  setDays(days: readonly WorkDay[]): void {
    this.#areHoursTouched = true;
    this.change({ days });
  }

  addOwnService(): void {
    this.change({ services: addService(this.state.services, this.ownService.text) });
    this.ownService.text = '';
  }

  /** Whoever edits a field has read what was wrong with it. */
  forgive(field: string): void {
    const { [field]: forgiven, ...fieldErrors } = this.state.fieldErrors;
    if (forgiven !== undefined) this.change({ fieldErrors });
  }

  /** Takes over what is stored, once: nothing that was typed since is written over. */
  load(profile: MarketplaceProfile | undefined, priceKeys: AsyncValue<readonly PriceBenchmarkKey[] | undefined>): void {
    const isNew = profile !== undefined && !this.#isFilled;
    if (isNew) this.#fill(profile);
    if (priceKeys.hasValue && (isNew || !this.state.pricesReady)) this.#fillPrices(profile, priceKeys.value);
  }

  /** Why it can't be saved like this. */
  get problem(): string | undefined {
    return (this.state.pricesReady ? this.#prices().error : undefined) ?? foundedYearError(this.foundedYear.text);
  }

  read(): ShowcaseReading {
    const { services, days, vehicleTypes, paymentMethods, freeInspection, showDeliveryCount, phonePublic } = this.state;
    const { prices, unread } = this.#prices();
    const typed: ShowcaseForm = {
      about: this.about.text.trim(),
      services,
      workingHours: this.#areHoursTouched ? workHoursFrom(days) : undefined,
      whatsappPhone: this.whatsapp.text.trim(),
      brandsServed: brandsIn(this.brands.text),
      vehicleTypes,
      paymentMethods,
      servicePrices: this.state.pricesReady ? prices : undefined,
      warrantyText: this.warranty.text.trim(),
      freeInspection,
      showDeliveryCount,
      phonePublic,
      ...ShowcaseEstablishmentInput.fromForm(this.foundedYear.text, this.block.text, this.hint.text, this.unit.text),
    };
    return { typed, unreadPrices: unread };
  }

  /** Resolves to the number of typed prices that could not be read, and so were left out. */
  async save(marketplace: MarketplaceRepository): Promise<number> {
    // Whoever typed a service and forgot the button beside it means it all the same.
    this.addOwnService();
    const reading = this.read();
    try {
      await marketplace.updateProfile(this.changesTo(await marketplace.getProfile(), reading));
    } catch (error) {
      if (error instanceof ShowcaseValidationError) this.change({ fieldErrors: error.fieldErrors });
      throw error;
    }
    this.saved(reading);
    return reading.unreadPrices;
  }

  /** The whole form on top of the showcase as it stands: what only a colleague has changed stays as he left it. */
  changesTo(current: MarketplaceProfile | undefined, { typed }: ShowcaseReading): ShowcaseChanges {
    for (const field of differences(this.#opened, typed)) this.#unsettled.add(field);
    if (!current) return toChanges(typed);
    const own = Object.fromEntries([...this.#unsettled].map((field) => [field, typed[field]]));
    const { workingHours, servicePrices, ...merged }: ShowcaseForm = { ...storedIn(current), ...own };
    return toChanges({
      ...merged,
      workingHours: typed.workingHours && workingHours,
      servicePrices: typed.servicePrices && servicePrices,
    });
  }

  saved({ typed }: ShowcaseReading): void {
    this.#isFilled = true;
    this.#opened = typed;
    this.#unsettled.clear();
    this.change({ fieldErrors: {} });
  }

  #prices(): FreePriceReading {
    const { priceKeys = [], keptPrices } = this.state;
    const entries = new Map([...this.benchmark].map(([key, { from, to }]) => [key, { from: from.text, to: to.text }]));
    const compared = buildBenchmarkPrices(priceKeys, entries);
    const free = parseFreePriceLines(this.otherPrices.text);
    const prices = [...compared.prices, ...keptPrices, ...free.prices];
    const tooMany =
      prices.length > MOST_PRICES
        ? `En çok ${MOST_PRICES} fiyat satırı yazılabilir (şu an ${prices.length}).`
        : undefined;
    return { error: compared.error ?? free.error ?? tooMany, prices, unread: free.unread };
  }

  #fill(profile: MarketplaceProfile): void {
    this.#isFilled = true;
    this.about.text = profile.about ?? '';
    this.whatsapp.text = profile.whatsappPhone ?? '';
    this.brands.text = profile.brandsServed.join(', ');
    this.warranty.text = profile.warrantyText ?? '';
    this.foundedYear.text = String(profile.foundedYear ?? '');
    this.block.text = profile.addressBlock ?? '';
    this.unit.text = profile.addressUnit ?? '';
    this.hint.text = profile.addressHint ?? '';
    const { vehicleTypes, paymentMethods, freeInspection, showDeliveryCount, phonePublic = true } = profile;
    this.change({
      services: servicesOf(profile),
      ...weekOf(profile.workingHours),
      vehicleTypes: [...new Set(vehicleTypes)],
      paymentMethods: [...new Set(paymentMethods)],
      freeInspection,
      showDeliveryCount,
      phonePublic,
    });
    this.#opened = this.read().typed;
  }

  #fillPrices(profile: MarketplaceProfile | undefined, priceKeys: readonly PriceBenchmarkKey[] | undefined): void {
    this.benchmark.clear();
    for (const { key } of priceKeys ?? []) {
      this.benchmark.set(key, { from: new TextController(), to: new TextController() });
    }
    const keptPrices: ServicePrice[] = [];
    const lines: string[] = [];
    for (const price of profile?.servicePrices ?? []) {
      const { benchmarkKey, fromTry, toTry } = price;
      const fields = benchmarkKey === undefined ? undefined : this.benchmark.get(benchmarkKey);
      if (benchmarkKey && !priceKeys) keptPrices.push(price);
      else if (!fields || fields.from.text) lines.push(priceLine(price));
      else {
        fields.from.text = String(fromTry);
        fields.to.text = String(toTry ?? '');
      }
    }
    this.otherPrices.text = lines.join('\n');
    this.change({ pricesReady: true, priceKeys, keptPrices });
    this.#opened = { ...this.#opened, servicePrices: this.read().typed.servicePrices };
  }
}

function weekOf(hours: MarketplaceProfile['workingHours']) {
  const { days, unresolved } = workDaysFrom(hours);
  return { days, unresolvedHours: unresolved };
}
