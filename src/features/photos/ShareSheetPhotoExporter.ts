import type { AppContext } from '~/core/router';
import { MessageError } from '~/core/utils/errors';
import { createHttpClient, type HttpClientOptions } from '~/data/api/createHttpClient';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { readLocalFile } from '~/platform/localFile';
import { openShareSheet } from '~/ui/openShareSheet';
import type { ExportOptions, PhotoExporter } from './PhotoExporter';
import { photoExportFileName } from './photoExportFileName';

const typeOf = (name: string) => `image/${name.slice(name.lastIndexOf('.') + 1).replace('jpg', 'jpeg')}`;

export class ShareSheetPhotoExporter implements PhotoExporter {
  /** Photos may lie with another host, which has no business with the member's token. */
  readonly #client;

  constructor(options: Pick<HttpClientOptions, 'transport'> = {}) {
    this.#client = createHttpClient({ baseURL: '', interceptors: [], ...options });
  }

  async share(context: AppContext, photo: VehiclePhoto, { origin, plate }: ExportOptions = {}): Promise<void> {
    const local = await localPicture(photo);
    const name = photoExportFileName(local ? photo : { ...photo, localPath: undefined }, plate);
    const picture = local ?? (await this.#download(photo));
    await openShareSheet(context, { file: new File([picture], name, { type: typeOf(name) }) }, origin);
  }

  async #download({ url }: VehiclePhoto): Promise<Blob> {
    if (!url) throw new MessageError('Fotoğraf henüz yüklenmedi; yüklenince paylaşılabilir.');
    const { data } = await this.#client.get(url, { responseType: 'blob', headers: { Accept: 'image/*' } });
    if (!(data instanceof Blob) || data.size === 0) throw new MessageError('Fotoğraf indirilemedi. Tekrar deneyin.');
    return data;
  }
}

/** None once it has left the phone. */
async function localPicture({ localPath }: VehiclePhoto): Promise<Blob | undefined> {
  if (!localPath) return undefined;
  return readLocalFile(localPath).catch(() => undefined);
}
