import { type JsonObject, trimmed } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VaultState } from '~/domain/entities/VaultState';
import type { VaultRepository, VaultUpload } from '~/domain/repositories/VaultRepository';
import { readLocalFile } from '~/platform/localFile';
import { removes } from './acts';
import {
  bearer,
  customerApi,
  customerFile,
  isNewTo,
  messageIn,
  replyAmong,
  replyData,
  takesBy,
} from './customerRequests';

const UPLOAD_MS = 60_000;

const files = (token: string) => customerApi.get('/vault', undefined, bearer(token));

export class ApiVaultRepository implements VaultRepository {
  /** What was there before the first attempt with a file. By the next one, so may be the file itself. */
  readonly #before = new Map<string, readonly number[]>();
  /** What was there before each paper that has arrived. */
  readonly #arrivals: (readonly number[])[] = [];

  async list(token: string) {
    return VaultState.fromJson(await files(token));
  }

  async upload(token: string, { address, kind, isPdf, title, vehicleId }: VaultUpload) {
    // Pages may not know the last paper yet, which would pass for this one when the line breaks.
    const known = this.#before.get(address) ?? (await this.list(token)).files.map(({ id }) => id);
    this.#before.set(address, known);
    const form = new FormData();
    // What it is called on the phone is nobody's business.
    form.append('file', await readLocalFile(address), isPdf ? 'belge.pdf' : 'belge.jpg');
    form.append('kind', kind);
    if (title !== undefined) form.append('title', title);
    if (vehicleId !== undefined) form.append('vehicle_id', String(vehicleId));
    const isNew = isNewTo(known);
    const isSent = (file: JsonObject) =>
      file.kind === kind && trimmed(file.title) === title && (file.mime === 'application/pdf') === isPdf;
    const arrived = this.#arrivals.length;
    const act = takesBy(token, async (asking) => {
      // Another paper has arrived since: this one was there before it, or nowhere.
      const next = this.#arrivals[arrived];
      const isOther = (file: JsonObject) => next !== undefined && isNewTo(next)(file);
      return replyAmong(replyData(await files(asking)), (file) => isNew(file) && isSent(file) && !isOther(file));
    });
    const reply = await customerApi.post('/vault', form, { ...act, receiveMs: UPLOAD_MS });
    this.#arrivals.push(known);
    return messageIn(reply, 'Belge kasana eklendi.');
  }

  download(token: string, id: number) {
    return customerFile(path`/vault/${id}`, token);
  }

  async remove(token: string, id: number) {
    return messageIn(await customerApi.delete(path`/vault/${id}`, undefined, bearer(token, removes)), 'Belge silindi.');
  }
}
