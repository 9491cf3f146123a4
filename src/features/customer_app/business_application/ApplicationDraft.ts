import { type Container, StateController } from '~/core/container';
import { newEachWish } from '~/core/data/newEachWish';
import { customerErrorText } from '~/core/network/CustomerApiException';
import { digitsOf } from '~/core/utils/digitsOf';
import { MessageError } from '~/core/utils/errors';
import { isTrue, type JsonObject, onlyInteger, onlyObject, onlyText } from '~/core/utils/json';
import { dialled } from '~/core/utils/phoneNumbers';
import { FirebasePhoneCodeGateway } from '~/data/api/FirebasePhoneCodeGateway';
import { directoryRepositoryProvider } from '~/data/providers/directoryRepositoryProvider';
import type { BusinessApplicationInput } from '~/domain/entities/BusinessApplicationInput';
import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import { businessCategories } from '~/domain/enums/businessCategories';
import type { WritableForm } from '~/features/kept/KeptForms';
import { addressOf, fileAt, readForm, writtenForm } from '~/features/kept/writtenForm';
import { customerCityProvider } from '../place/CustomerCityController';
import type { ApplicationDraftState, Choices } from './ApplicationDraftState';
import { applicationInput } from './applicationInput';
import { applicationTexts } from './applicationTexts';
import { asApplicant } from './asApplicant';
import { businessApplicationProvider } from './businessApplicationProvider';
import { locateShop } from './locateShop';
import { newApplicationKey } from './newApplicationKey';
import { readRefusal } from './readRefusal';
import { isThere, tellFirstCounts } from './tellFirstCounts';

const LAST_STEP = 2;

const CHOICES = {
  step: (step: unknown) => onlyInteger(step) ?? 0,
  category: (category: unknown) => businessCategories.find(({ key }) => key === category)?.key,
  city: onlyText,
  district: onlyText,
  siteId: onlyInteger,
  location: (place: unknown) => {
    const { lat, lng } = onlyObject(place) ?? {};
    return typeof lat === 'number' && typeof lng === 'number' ? { lat, lng } : undefined;
  },
  noTaxPlate: isTrue,
  invoiceAtShop: isTrue,
  phonePublic: isTrue,
  proof: (proof: unknown) => {
    const { phone, token } = onlyObject(proof) ?? {};
    return typeof phone === 'string' && typeof token === 'string' ? { phone, token } : undefined;
  },
};

const MISSING = {
  phone: 'Telefonunu kodla doğrula.',
  lat: 'Dükkânının konumunu al.',
  tax_plate: 'Vergi levhanın fotoğrafını ekle.',
};

/**
 * What a vehicle owner has typed and chosen for a workshop's account. It lives above the page's views, so that a
 * session that has ended, new legal terms or a lost connection leave it as it is.
 */
export class ApplicationDraft extends StateController<ApplicationDraftState> {
  readonly texts = applicationTexts();
  readonly #container: Container;
  readonly #submit = newEachWish(
    (input: BusinessApplicationInput, key) =>
      asApplicant(this.#container, (server, token) => server.submit(token, input, key)),
    newApplicationKey,
  );

  constructor(container: Container, { name, phone = '' }: CustomerAccount) {
    super({
      ...{ step: 0, busy: false, locating: false, codeSent: false, fieldErrors: {} },
      ...{ noTaxPlate: false, invoiceAtShop: true, phonePublic: false },
    });
    this.#container = container;
    // The second step begins with it, and the phone takes a moment to find it.
    container.read(customerCityProvider);
    this.texts.full_name.text = name;
    this.texts.phone.text = phone;
    for (const [field, text] of Object.entries(this.texts)) text.listen(() => this.#settle(field));
  }

  get #phone(): string {
    return digitsOf(dialled(this.texts.phone.text));
  }

  get isPhoneProved(): boolean {
    return this.state.proof?.phone === this.#phone;
  }

  /** What was wrong with `fields` goes with the earlier choice. */
  choose(choice: Partial<Choices>, ...fields: string[]): void {
    this.#change(choice);
    this.#settle(...fields);
  }

  back(): void {
    // Pressed twice before the step is drawn, it leads no further than to the first.
    this.#change({ step: Math.max(0, this.state.step - 1), error: undefined });
  }

  /** Codes are for one moment only. */
  get #lastingTexts() {
    const { code, ...texts } = this.texts;
    return texts;
  }

  async write(): Promise<JsonObject> {
    const { taxPlate, photo } = this.state;
    const written = writtenForm(this.state, CHOICES, this.#lastingTexts);
    return { ...written, taxPlate: await fileAt(taxPlate), photo: await fileAt(photo) };
  }

  async restore(written: JsonObject): Promise<void> {
    const [taxPlate, photo] = [await addressOf(written.taxPlate), await addressOf(written.photo)];
    this.#change({ ...readForm(written, CHOICES, this.#lastingTexts), taxPlate, photo });
  }

  /** The phone may end the app while somebody reads the code in another one. */
  readonly sentCode: WritableForm = {
    isDone: true,
    write: () => (this.state.codeSent ? { id: FirebasePhoneCodeGateway.instance.latest.id } : {}),
    restore: ({ id }) => {
      FirebasePhoneCodeGateway.instance.latest = { id: onlyText(id) };
      this.#change({ codeSent: id !== undefined });
    },
  };

  /** What the step still lacks that nobody types. The page then says so there. */
  findMissing(): keyof typeof MISSING | undefined {
    const { step, location, noTaxPlate, taxPlate } = this.state;
    const isThere = [this.isPhoneProved, location !== undefined, noTaxPlate || taxPlate !== undefined];
    if (isThere[step]) return undefined;
    const field = (['phone', 'lat', 'tax_plate'] as const)[step]!;
    this.#fail(field, MISSING[field]);
    return field;
  }

  /** Leads on from a step that is complete. */
  async advance(): Promise<void> {
    const { step, city = this.#container.read(customerCityProvider) } = this.state;
    if (step === LAST_STEP) await this.#submitInput();
    else this.#change({ step: step + 1, city, error: undefined });
  }

  chooseCity(city: string | undefined): void {
    this.choose({ city, district: undefined, siteId: undefined }, 'city', 'district', 'industrial_site_id');
    // They were of a site there.
    this.texts.block.text = '';
    this.texts.unit.text = '';
  }

  async sendCode(): Promise<void> {
    const phone = this.#phone;
    if (phone.length < 10) {
      this.#fail('phone', 'Cep telefonunu yaz (ör. 0532 123 45 67).');
      return;
    }
    this.#settle('phone');
    await this.#run(
      async () => {
        await asApplicant(this.#container, (server) => server.startPhone(phone));
        this.texts.code.text = '';
        this.#change({ codeSent: true });
      },
      (error) => this.#fail('phone', customerErrorText(error)),
    );
  }

  async checkCode(): Promise<void> {
    const phone = this.#phone;
    const code = this.texts.code.text.trim();
    await this.#run(
      async () => {
        const token = await asApplicant(this.#container, (server, asking) => server.checkPhone(asking, phone, code));
        this.#change({ proof: { phone, token } });
        this.#settle('code', 'phone');
      },
      (error) => this.#fail('code', customerErrorText(error)),
    );
  }

  async locate(): Promise<void> {
    if (this.state.locating) return;
    this.#change({ locating: true });
    this.#settle('lat');
    try {
      const location = await locateShop();
      this.#change({ location });
      if (this.state.city) return;
      const city = await this.#container.read(directoryRepositoryProvider).cityAt(location.lat, location.lng);
      // Somebody may have been faster and chosen one.
      if (city && !this.state.city) this.chooseCity(city);
    } catch (error) {
      this.#fail('lat', error instanceof MessageError ? error.message : 'Konum alınamadı. Tekrar dene.');
    } finally {
      this.#change({ locating: false });
    }
  }

  /** Once the server has it, the page asks how the application stands. */
  #submitInput(): Promise<void> {
    this.#change({ error: undefined });
    return this.#run(
      async () => {
        const sent = await this.#submit(applicationInput(this.state, this.texts)).catch((error) => {
          if (!isThere(error)) throw error;
          tellFirstCounts(this.#container, 'Başvurun');
        });
        if (sent) this.#container.answer(businessApplicationProvider, sent);
        await this.#container.refresh(businessApplicationProvider).catch(() => {});
        // For the next application, should this one be refused.
        this.#change({ step: 0, proof: undefined, codeSent: false, fieldErrors: {} });
      },
      (error) => {
        const refusal = readRefusal(error);
        this.#change({ ...refusal, proof: refusal.fieldErrors.phone ? undefined : this.state.proof });
      },
    );
  }

  async #run(action: () => Promise<void>, onFailed: (error: unknown) => void): Promise<void> {
    if (this.state.busy) return;
    this.#change({ busy: true });
    try {
      await action();
    } catch (error) {
      onFailed(error);
    } finally {
      this.#change({ busy: false });
    }
  }

  #change(changes: Partial<ApplicationDraftState>): void {
    this.state = { ...this.state, ...changes };
  }

  #fail(field: string, words: string): void {
    this.#change({ fieldErrors: { ...this.state.fieldErrors, [field]: words } });
  }

  #settle(...fields: readonly string[]): void {
    const errors = Object.entries(this.state.fieldErrors);
    const left = errors.filter(([name]) => !fields.includes(name));
    if (left.length < errors.length) this.#change({ fieldErrors: Object.fromEntries(left) });
  }
}
