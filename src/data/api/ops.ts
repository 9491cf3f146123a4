import type { AxiosRequestConfig } from 'axios';
import { throwOpsError } from './apiErrors';
import { DioClient } from './DioClient';

async function reply(request: AxiosRequestConfig): Promise<unknown> {
  const { data } = await DioClient.instance.dio.request(request).catch(throwOpsError);
  return data;
}

/** Requests that the workshop's rules may refuse; the server's own sentence then reaches the user. */
export const ops = {
  get: (url: string, params?: object) => reply({ url, params }),
  post: (url: string, data?: object) => reply({ method: 'post', url, data }),
  put: (url: string, data: object) => reply({ method: 'put', url, data }),
};
