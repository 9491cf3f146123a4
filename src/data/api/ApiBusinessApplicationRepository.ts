import { CustomerApiException } from '~/core/network/CustomerApiException';
import { onlyFilledText, onlyObject } from '~/core/utils/json';
import { toE164 } from '~/core/utils/toE164';
import { BusinessApplicationInput } from '~/domain/entities/BusinessApplicationInput';
import { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import type {
  ApplicationAnswer,
  BusinessApplicationRepository,
} from '~/domain/repositories/BusinessApplicationRepository';
import { readLocalFile } from '~/platform/localFile';
import { AppCheckTokenSource } from './AppCheckTokenSource';
import { asks } from './acts';
import { checkEmpty } from './checkEmpty';
import { creates } from './creates';
import { bearer, customerApi, replyData, takesBy } from './customerRequests';
import { FirebasePhoneCodeGateway } from './FirebasePhoneCodeGateway';
import { noneOn } from './requests';

const SUBMIT_MS = 60_000;

const objectIn = (reply: unknown) => onlyObject(replyData(reply));

/** Without the picture's type: the server looks for itself. */
async function attach(form: FormData, name: string, path: string | undefined): Promise<void> {
  if (!path) return;
  const file = await readLocalFile(path);
  form.append(name, new Blob([file]), file.name);
}

export class ApiBusinessApplicationRepository implements BusinessApplicationRepository {
  readonly #appCheck = AppCheckTokenSource.instance;
  readonly #phoneCodes = FirebasePhoneCodeGateway.instance;

  async status(token: string) {
    const reply = await noneOn([404], customerApi.get('/business-application', undefined, bearer(token)));
    return reply === undefined ? undefined : BusinessApplicationState.fromJson(objectIn(reply));
  }

  async submit(token: string, input: BusinessApplicationInput, idempotencyKey: string) {
    const proof = await this.#appCheck.token();
    const form = new FormData();
    for (const [name, value] of BusinessApplicationInput.fields(input)) form.append(name, value);
    await attach(form, 'tax_plate', input.tax?.platePath);
    await attach(form, 'photo', input.photoPath);
    const act = bearer(token, creates(idempotencyKey));
    const headers = { ...act.headers, ...(proof && { 'X-Firebase-AppCheck': proof }) };
    const limits = { sendMs: SUBMIT_MS, receiveMs: SUBMIT_MS, sendsPatiently: false };
    const reply = await customerApi.post('/business-application', form, { ...act, headers, ...limits });
    await checkEmpty(reply, async () => (await this.status(token))?.status === 'pending');
    return BusinessApplicationState.fromJson(objectIn(reply)?.application ?? { status: 'pending' });
  }

  async reply(token: string, { question, message, filePath }: ApplicationAnswer) {
    const form = new FormData();
    form.append('message', message);
    await attach(form, 'file', filePath);
    const act = takesBy(token, async (asking) => {
      const now = await customerApi.get('/business-application', undefined, bearer(asking));
      return !BusinessApplicationState.asks(BusinessApplicationState.fromJson(objectIn(now)), question) && now;
    });
    const reply = await customerApi.post('/business-application/reply', form, act);
    return BusinessApplicationState.fromJson(objectIn(reply));
  }

  async panelTicket(token: string) {
    const reply = await customerApi.post('/business-application/panel-ticket', undefined, bearer(token, asks));
    const ticket = onlyFilledText(objectIn(reply)?.panel_ticket);
    if (!ticket) throw new CustomerApiException('Yazılıma geçilemedi. Lütfen tekrar dene.');
    return ticket;
  }

  async startPhone(phone: string) {
    const number = toE164(phone);
    if (!number) throw new CustomerApiException('05 ile başlayan cep numaranı yaz.', { statusCode: 422 });
    await this.#phoneCodes.send(number);
  }

  async checkPhone(token: string, phone: string, code: string) {
    const proof = await this.#phoneCodes.confirm(code);
    const sent = { phone, id_token: proof };
    const checked = onlyFilledText(
      objectIn(await customerApi.post('/phone-verification/check', sent, bearer(token, asks)))?.token,
    );
    if (!checked) throw new CustomerApiException('Kod doğrulanamadı. Yeni kod isteyip tekrar dene.');
    return checked;
  }
}
