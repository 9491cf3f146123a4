import type { AxiosInstance } from 'axios';
import { AppSettings } from '~/core/constants/AppSettings';
import { createHttpClient, type HttpClientOptions } from './createHttpClient';
import { ConnectivityInterceptor, RequestIdInterceptor } from './interceptors';

let options: Pick<HttpClientOptions, 'fetch'> = {};
let made: Record<string, AxiosInstance> = {};

function clientFor(area: string): AxiosInstance {
  made[area] ??= createHttpClient({
    baseURL: AppSettings.apiBase + area,
    interceptors: [new RequestIdInterceptor(), new ConnectivityInterceptor()],
    ...options,
  });
  return made[area];
}

/** Asks what is open to everybody, and never says who asks. */
export const publicClient = (): AxiosInstance => clientFor('');

/** Of the vehicle owner's account. Who asks is said with each request. */
export const customerClient = (): AxiosInstance => clientFor('/customer-account');

/** Begins anew, for tests: with a backend of their own. */
export function restartOpenClients(own: Pick<HttpClientOptions, 'fetch'>): void {
  options = own;
  made = {};
}
