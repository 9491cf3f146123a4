import { HttpError, type HttpErrorKind } from '~/core/network/HttpError';
import { breathe } from '~/core/utils/breathe';
import type { Transport } from './HttpRequest';

const CONNECT_MS = 15_000;
const RECEIVE_MS = 20_000;
const SEND_MS = 120_000;

/**
 * Three limits in place of the browser's one: to reach the server, to send a body, and between two pieces of the reply.
 * Without a body nothing tells the first from the last, so they add up. `fetch` never says how far a body has got.
 */
const exchange: Transport = (request) =>
  new Promise((resolve, reject) => {
    const { method, url, headers, body, extra, signal, sendsPatiently } = request;
    const { responseType = 'text', sendMs = SEND_MS, receiveMs = RECEIVE_MS } = request;
    const xhr = new XMLHttpRequest();
    const fail = (kind: HttpErrorKind) => reject(new HttpError(kind, { extra }));
    const giveUp = (kind: HttpErrorKind) => {
      fail(kind);
      xhr.abort();
    };
    const cancel = () => giveUp('cancel');
    if (signal?.aborted) return fail('cancel');
    signal?.addEventListener('abort', cancel);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const expect = (kind: HttpErrorKind, limit: number) => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, limit, kind);
    };

    xhr.open(method, url);
    for (const [name, value] of headers) xhr.setRequestHeader(name, value);
    xhr.responseType = responseType;
    xhr.onprogress = () => expect('receiveTimeout', receiveMs);
    xhr.onload = () =>
      resolve({ status: xhr.status, header: (name) => xhr.getResponseHeader(name) ?? undefined, data: xhr.response });
    xhr.onerror = () => fail('connectionError');
    // By the browser, such as when a page is left.
    xhr.onabort = () => fail('receiveTimeout');
    xhr.onloadend = () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', cancel);
    };

    xhr.upload.onprogress = () => {
      expect('sendTimeout', sendMs);
      if (!sendsPatiently) xhr.upload.onprogress = null;
    };
    xhr.upload.onload = () => expect('receiveTimeout', receiveMs);
    if (body === undefined) expect('receiveTimeout', CONNECT_MS + receiveMs);
    else expect('connectionTimeout', CONNECT_MS);
    xhr.send(body);
  });

/** What a page reads all at once is asked for bit by bit: each request alone takes a slow phone half a frame. */
export const sendByXhr: Transport = async (request) => {
  if (request.method === 'GET') await breathe('user-visible');
  return exchange(request);
};
