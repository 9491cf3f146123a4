/*
 * Compares the version of the trade registry packaged with the app with the newest one that the
 * server names. Each of the two reads turns its own failure into undefined, so a lost connection
 * ends as the status 'unknown' and not as an error of the provider.
 */
import { futureProvider } from '~/core/container';
import { onlyObject, onlyWholeNumber } from '~/core/utils/json';
import { DioClient } from '~/data/api/DioClient';
import { TradeRegistry } from '~/domain/entities/TradeRegistry';

/** Whether the server knows newer trades than this version of the app. */
export type RegistryUpdateStatus = 'upToDate' | 'updateSuggested' | 'unknown';

/** The file that comes with the app. */
export async function readTradeRegistryFile(): Promise<string> {
  const asset = await fetch(`${import.meta.env.BASE_URL}assets/registry/trades.registry.json`);
  return asset.text();
}

export async function loadBundledTradeRegistry(): Promise<TradeRegistry | undefined> {
  try {
    // The await has to stay inside the try: without it, a failed read would bypass the catch.
    return TradeRegistry.tryParse(await readTradeRegistryFile());
  } catch {
    return undefined;
  }
}

async function newestVersion(): Promise<number | undefined> {
  try {
    const { data } = await DioClient.instance.dio.get('/public/registry/meta');
    return onlyWholeNumber(onlyObject(data)?.registry_version);
  } catch {
    return undefined;
  }
}

export const registryUpdateStatusProvider = futureProvider(
  async (): Promise<RegistryUpdateStatus> => {
    const bundled = await loadBundledTradeRegistry();
    const newest = await newestVersion();
    // Compared with undefined and not by truthiness, because 0 is a valid answer: with packaged
    // version 1 it gives 'upToDate', while 2 gives 'updateSuggested'.
    if (!bundled || newest === undefined) return 'unknown';
    return bundled.registryVersion < newest ? 'updateSuggested' : 'upToDate';
  },
  { name: 'registryUpdateStatus', autoDispose: false },
);
