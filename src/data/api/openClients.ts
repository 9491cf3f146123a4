import { AppSettings } from '~/core/constants/AppSettings';
import { createHttpClient, type HttpClient, type HttpClientOptions } from './createHttpClient';
import type { HttpOptions } from './HttpRequest';
import { ConnectivityInterceptor, RequestIdInterceptor } from './interceptors';

let options: Pick<HttpClientOptions, 'transport'> = {};
let made: Record<string, HttpClient> = {};

function clientFor(area: string, defaults?: HttpOptions): HttpClient {
  made[area] ??= createHttpClient({
    baseURL: AppSettings.apiBase + area,
    interceptors: [new RequestIdInterceptor(), new ConnectivityInterceptor()],
    defaults,
    ...options,
  });
  return made[area];
}

/** Asks what is open to everybody, and never says who asks. */
export const publicClient = (): HttpClient => clientFor('');

/** The vehicle owner's side is given a little longer, and may have to send a video over a slow line. */
export const CUSTOMER_LIMITS = { receiveMs: 25_000, sendsPatiently: true };

/** Of the vehicle owner's account. Who asks is said with each request. */
export const customerClient = (): HttpClient => clientFor('/customer-account', CUSTOMER_LIMITS);

/** Begins anew, for tests: with a backend of their own. */
export function restartOpenClients(own: Pick<HttpClientOptions, 'transport'>): void {
  options = own;
  made = {};
}
