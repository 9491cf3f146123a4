import type { HttpRequest } from './HttpRequest';

/** Two requests have one name exactly when they say the same. Nobody can read in it what that is, such as a password. */
export async function nameOf({ method, url, body }: HttpRequest): Promise<string> {
  const content = body instanceof FormData ? await Promise.all([...body].map(contentOf)) : body;
  return digestOf(new TextEncoder().encode(JSON.stringify([method, url, content])));
}

/** A file chosen twice is the same one: its beginning and its length tell it from others. */
const contentOf = async ([name, value]: [string, FormDataEntryValue]) =>
  typeof value === 'string'
    ? [name, value]
    : [name, value.size, await digestOf(await value.slice(0, 1_000_000).arrayBuffer())];

async function digestOf(content: BufferSource): Promise<string> {
  return new Uint8Array(await crypto.subtle.digest('SHA-256', content)).join();
}
