import { expect, test } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { signIn } from '~/testing/session';
import { removes } from './acts';
import { api } from './requests';

test('the sign-in page of a public network is no answer to a write', async () => {
  const { network } = await signIn();
  network.intercept = () => new Response('\n<!doctype html><title>Otel Wi-Fi</title>');
  await expect(api.delete('/auth/sessions/1', undefined, removes)).rejects.toBeInstanceOf(FormatError);
  network.intercept = () => new Response(null, { status: 204 });
  await api.delete('/auth/sessions/1', undefined, removes);
});

test('nothing at all confirms a write, and is no answer to a question', async () => {
  const { network } = await signIn();
  network.intercept = () => new Response('');
  expect(await api.delete('/auth/sessions/1', undefined, removes)).toBe('');
  await expect(api.get('/auth/sessions')).rejects.toBeInstanceOf(FormatError);
});
