/*
 * Checks that reserved characters in an id are percent-encoded. Encoding leaves dots alone, so "."
 * and ".." have to throw instead.
 */
import { expect, test } from 'vitest';
import { path } from './path';

test('an id stays one segment, whatever it holds', () => {
  expect(path`/vehicles/${12}/card`).toBe('/vehicles/12/card');
  expect(path`/legal-docs/${'../../auth/me'}`).toBe('/legal-docs/..%2F..%2Fauth%2Fme');
  expect(path`/orders/${'7?x=1#y'}`).toBe('/orders/7%3Fx%3D1%23y');
  for (const id of ['', '.', '..']) expect(() => path`/customers/${id}`).toThrow('Kayıt bulunamadı');
});
