import { type AsyncValue, StateController } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { NewerRecord } from '~/core/data/NewerRecord';
import { writeInto } from '~/core/data/writeOnTop';
import { MessageError } from '~/core/utils/errors';
import { fieldsTold, overtakenText } from '~/domain/changes/overtakenText';
import { differences } from '~/domain/changes/withChanges';
import { type HoursByDay, MarketplaceProfile, type ShowcaseField } from '~/domain/entities/MarketplaceProfile';
import type { PriceBenchmarkKey } from '~/domain/entities/PriceBenchmarkKey';
import { foundedYearError, ShowcaseEstablishmentInput } from '~/domain/entities/ShowcaseEstablishmentInput';
import { ShowcaseValidationError } from '~/domain/entities/ShowcaseValidationError';
import type { MarketplaceRepository, ShowcaseChanges } from '~/domain/repositories/MarketplaceRepository';
import { TextController } from '~/ui/form/TextController';
import { PriceDraft } from './PriceDraft';
import { addService, foldService, MOST_SERVICES } from './serviceList';
import { changeParts, partsOf } from './typedList';
import { hoursOf, type WorkDay, workDaysFrom, workHoursFrom } from './workDays';

const MOST_BRANDS = 30;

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
}

export interface SavedShowcase {
  readonly profile: MarketplaceProfile;
  /** How many of the typed prices could not be read, and so were left out. */
  readonly unreadPrices: number;
}

const NOTHING = MarketplaceProfile.fromJson({});

const servicesOf = ({ services }: MarketplaceProfile) =>
  services.filter((service) => service.trim()).slice(0, MOST_SERVICES);

const weekOf = ({ workingHours }: MarketplaceProfile) => workDaysFrom(workingHours);

/** The showcase's texts and choices while somebody changes them. */
export class ShowcaseDraft extends StateController<ShowcaseChoices> {
  readonly about = new TextController();
  /** A service in the workshop's own words, before it is in the list. */
  readonly ownService = new TextController();
  readonly whatsapp = new TextController();
  readonly brands = new TextController();
  readonly warranty = new TextController();
  readonly foundedYear = new TextController();
  readonly block = new TextController();
  readonly unit = new TextController();
  readonly hint = new TextController();
  readonly prices = new PriceDraft();

  readonly known: KnownVersions<MarketplaceProfile> = [NOTHING];

  #areHoursTouched = false;

  constructor() {
    super({
      services: [],
      days: weekOf(NOTHING).days,
      unresolvedHours: [],
      vehicleTypes: [],
      paymentMethods: [],
      freeInspection: false,
      showDeliveryCount: false,
      phonePublic: true,
      fieldErrors: {},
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

  /** Takes over what is stored, once. From then on the form stays as it is until it is saved. */
  load(profile: MarketplaceProfile | undefined, priceKeys: AsyncValue<readonly PriceBenchmarkKey[] | undefined>): void {
    if (priceKeys.hasValue && !this.prices.state.isReady) {
      this.prices.offer(priceKeys.value, new NewerRecord(this.known[0], [NOTHING]));
    }
    if (profile && this.known[0] === NOTHING) this.#follow(profile);
  }

  /** As it is to be saved. */
  get edited(): MarketplaceProfile {
    const { establishment, ...changes } = this.#changes();
    return { ...this.known[0], ...changes, ...establishment };
  }

  /** Why it can't be saved like this. */
  get problem(): string | undefined {
    return this.prices.read().error ?? foundedYearError(this.foundedYear.text);
  }

  /** Sends the whole form, with what colleagues have changed meanwhile. */
  save(marketplace: MarketplaceRepository): Promise<SavedShowcase> {
    // Whoever typed a service and forgot the button beside it means it all the same.
    this.addOwnService();
    return writeInto(
      [ShowcaseDraft],
      () => marketplace.getProfile(),
      (stored, wasSent) => this.#saveOver(stored, marketplace, wasSent),
    );
  }

  #saveOver(stored: MarketplaceProfile | undefined, marketplace: MarketplaceRepository, wasSent: boolean) {
    const overtaken = stored ? this.#follow(stored) : [];
    if (overtaken.length > 0) throw new MessageError(overtakenText(overtaken));
    const { problem } = this;
    if (problem) throw new MessageError(problem);

    const { unread } = this.prices.read();
    const { edited } = this;
    this.known.push(edited);
    const saved = (profile: MarketplaceProfile): SavedShowcase => {
      this.#know(edited);
      this.#follow(profile);
      this.change({ fieldErrors: {} });
      return { profile, unreadPrices: unread };
    };
    // Saving the same prices once more says that they still hold.
    if (stored && wasSent && differences(stored, edited).length === 0) return saved(stored);
    return () =>
      marketplace.updateProfile(this.#changes()).then(saved, (error) => {
        if (error instanceof ShowcaseValidationError) this.change({ fieldErrors: error.fieldErrors });
        throw error;
      });
  }

  #changes(): ShowcaseChanges {
    const { services, vehicleTypes, paymentMethods, freeInspection, showDeliveryCount, phonePublic } = this.state;
    return {
      about: this.about.text.trim(),
      services,
      ...(this.#areHoursTouched && { workingHours: this.#hours() }),
      whatsappPhone: this.whatsapp.text.trim(),
      brandsServed: partsOf(this.brands.text, ',').slice(0, MOST_BRANDS),
      vehicleTypes,
      paymentMethods,
      ...(this.prices.state.isReady && { servicePrices: this.prices.read().prices }),
      warrantyText: this.warranty.text.trim(),
      freeInspection,
      showDeliveryCount,
      phonePublic,
      establishment: ShowcaseEstablishmentInput.fromForm(
        this.foundedYear.text,
        this.block.text,
        this.hint.text,
        this.unit.text,
      ),
    };
  }

  /** Stored words that no such week can hold stay until somebody changes a day. */
  #hours(): HoursByDay {
    const { days, unresolvedHours } = this.state;
    const [stored] = this.known;
    const isAsStored = days.every((day, i) => keyOf(day) === keyOf(weekOf(stored).days[i]));
    return unresolvedHours.length > 0 && isAsStored ? stored.workingHours : workHoursFrom(days);
  }

  /** Shows what is stored, except where somebody has changed the form. Tells what stands there otherwise by now. */
  #follow(profile: MarketplaceProfile): readonly string[] {
    const [opened] = this.known;
    const newer = new NewerRecord(profile, this.known);
    const text = (controller: TextController, field: ShowcaseField) => {
      controller.text = newer.value(
        field,
        controller.text,
        (from) => String(from[field] ?? ''),
        (typed) => typed.trim(),
      );
    };
    text(this.about, 'about');
    text(this.whatsapp, 'whatsappPhone');
    text(this.warranty, 'warrantyText');
    text(this.foundedYear, 'foundedYear');
    text(this.block, 'addressBlock');
    text(this.unit, 'addressUnit');
    text(this.hint, 'addressHint');
    changeParts(this.brands, ',', (typed) =>
      newer.list('brandsServed', typed, ({ brandsServed }) => brandsServed, foldService),
    );

    const { state } = this;
    this.change({
      services: newer.list('services', state.services, servicesOf, foldService),
      days: state.days.map((day, i) =>
        newer.value('workingHours', day, (from) => weekOf(from).days[i] ?? day, hoursOf),
      ),
      unresolvedHours: weekOf(profile).unresolved,
      vehicleTypes: newer.list('vehicleTypes', state.vehicleTypes, ({ vehicleTypes }) => [...new Set(vehicleTypes)]),
      paymentMethods: newer.list('paymentMethods', state.paymentMethods, ({ paymentMethods }) => [
        ...new Set(paymentMethods),
      ]),
      freeInspection: newer.value('freeInspection', state.freeInspection, ({ freeInspection }) => freeInspection),
      showDeliveryCount: newer.value(
        'showDeliveryCount',
        state.showDeliveryCount,
        ({ showDeliveryCount }) => showDeliveryCount,
      ),
      phonePublic: newer.value('phonePublic', state.phonePublic, ({ phonePublic = true }) => phonePublic),
    });
    this.prices.follow(newer);
    this.#know(profile);
    return fieldsTold(MarketplaceProfile.fieldNames, newer.overtaken, profile, opened);
  }

  #know(profile: MarketplaceProfile): void {
    this.known.splice(0, this.known.length, profile);
  }
}
