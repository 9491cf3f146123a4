import type { AxiosRequestConfig } from 'axios';
import { DioClient } from './DioClient';

async function reply(request: AxiosRequestConfig): Promise<unknown> {
  const { data } = await DioClient.instance.dio.request(request);
  return data;
}

/** Requests whose failures reach the caller as they are, for `errorText` to word. */
export const api = {
  get: (url: string) => reply({ url }),
  post: (url: string, data?: object) => reply({ method: 'post', url, data }),
  put: (url: string, data?: object) => reply({ method: 'put', url, data }),
  delete: (url: string, data: object) => reply({ method: 'delete', url, data }),
};
