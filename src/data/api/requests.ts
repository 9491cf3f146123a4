import type { AxiosRequestConfig } from 'axios';
import { HttpError } from '~/core/network/HttpError';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';

/**
 * Lets the server recognise a repeated write and answer with the record that it made the first time. The caller makes
 * one key per action of the user and keeps it for every retry.
 */
export function idempotent(key: string | undefined): AxiosRequestConfig | undefined {
  return key ? { headers: { 'Idempotency-Key': key } } : undefined;
}

/** A time as the API takes it; `null` clears it there. */
export function apiAt(t: Moment | undefined): string | null {
  return t ? IstanbulTime.toApi(t) : null;
}

/** For look-ups where every failure means "not there". */
export async function quietly<T>(request: () => Promise<T>): Promise<T | undefined> {
  try {
    return await request();
  } catch {
    return undefined;
  }
}

/** The record with this id; none when the server has no such record, or when there is no id at all. */
export async function unlessMissing<T>(id: string, request: () => Promise<T>): Promise<T | undefined> {
  if (!id) return undefined;
  try {
    return await request();
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return undefined;
    throw error;
  }
}
