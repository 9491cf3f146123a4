import { MessageError } from './errors';

/** One segment of a path. Whatever an id holds, it stays one segment and never changes which address is meant. */
export function pathSegment(value: string | number): string {
  const text = String(value);
  if (text === '' || text === '.' || text === '..') {
    throw new MessageError('Kayıt bulunamadı; silinmiş olabilir. Listeyi yenileyip tekrar deneyin.');
  }
  return encodeURIComponent(text);
}

/** An address with ids in it: `` path`/vehicles/${id}/card` ``. For requests and for the app's own pages alike. */
export function path(parts: TemplateStringsArray, ...ids: (string | number)[]): string {
  return parts.reduce((address, part, i) => address + pathSegment(ids[i - 1]!) + part);
}
