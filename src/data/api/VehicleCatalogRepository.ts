/*
 * Loads the vehicle catalogue, with a copy in the preferences to fall back on. `load` reads the
 * copy first, sends its tag along, and stores a new body only once it has parsed. Any failure on
 * the way ends in the stored copy, or undefined without one.
 */
import { text } from '~/core/utils/json';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { platform } from '~/platform';
import { DioClient } from './DioClient';

const BODY = 'vehicle_catalog.body';
const ETAG = 'vehicle_catalog.etag';
const WAIT_MS = 8_000;

export class VehicleCatalogRepository {
  /** The server's catalogue, or the stored one while that is still current or nothing newer can be had. */
  async load(): Promise<VehicleCatalog | undefined> {
    const cached = await this.readCache();
    try {
      // The tag is only sent with a readable body; otherwise a 304 would leave nothing to show.
      const etag = cached && (await platform.preferences.text(ETAG));
      const reply = await this.#fetchFromServer(etag);
      const fresh = reply.status === 200 ? VehicleCatalog.fromJson(JSON.parse(reply.body)) : undefined;
      if (!fresh) return cached;
      // Body before tag: if the second write fails, an old tag merely fetches everything again.
      // The other way round, a 304 would confirm an outdated body.
      await platform.preferences.set(BODY, reply.body);
      if (reply.etag) await platform.preferences.set(ETAG, reply.etag);
      else await platform.preferences.remove(ETAG);
      return fresh;
    } catch {
      return cached;
    }
  }

  async readCache(): Promise<VehicleCatalog | undefined> {
    try {
      const body = await platform.preferences.text(BODY);
      return body ? VehicleCatalog.fromJson(JSON.parse(body)) : undefined;
    } catch {
      return undefined;
    }
  }

  async #fetchFromServer(etag: string | undefined): Promise<{ status: number; body: string; etag?: string }> {
    const { status, data, header } = await DioClient.instance.dio.get('/public/vehicle-catalog', {
      headers: etag ? { 'If-None-Match': etag } : undefined,
      // As text, so that it is stored as it came.
      responseType: 'text',
      signal: AbortSignal.timeout(WAIT_MS),
    });
    return { status, body: text(data), etag: header('ETag') };
  }
}
