/*
 * Checks the verification from raw JSON to shown text: each case builds a reply, runs it through
 * tryParse and compares parts of what view returns. The cases cover the order in which view
 * decides, replies that can't be fully read, the day in a message, the punctuation of a reason and
 * the note about permission.
 */
import { expect, test } from 'vitest';
import { GenelServisVerification } from './GenelServisVerification';

/**
 * The id is a number because a request without a numeric one is dropped while parsing.
 */
const request = (status: string, more = {}) => ({ id: 4, status, ...more });

// Each row holds a name, the fields laid over the defaults, and the expected tone, label and
// canRequest. "canceled" and the id '4' both leave no request, so they end in the same view as
// none at all.
test.each([
  ['verified', { verified: true, can_request: true }, ['ready', 'Doğrulandı', false]],
  ['no request', { can_request: true }, ['wait', 'Doğrulanmadı', true]],
  ['an approval without its effect yet', { request: request('approved') }, ['wait', 'Doğrulanmadı', false]],
  ['a status from a later version', { request: request('canceled') }, ['wait', 'Doğrulanmadı', false]],
  ['a request without a number', { request: { id: '4', status: 'pending' } }, ['wait', 'Doğrulanmadı', false]],
  ['in review', { can_request: true, request: request('in_review') }, ['flow', 'İncelemede', false]],
  ['rejected', { can_request: true, request: request('rejected') }, ['stop', 'Reddedildi', true]],
])('%s', (_, json, shown) => {
  const { tone, label, canRequest } = GenelServisVerification.view(
    GenelServisVerification.tryParse({ verified: false, role_can_request: true, ...json })!,
  );
  expect([tone, label, canRequest]).toEqual(shown);
});

const messageOf = (json: object) =>
  GenelServisVerification.view(GenelServisVerification.tryParse({ verified: false, request: json })!).message;

// 21:30 UTC on 4 March is 00:30 on 5 March in Istanbul, three hours ahead.
test('a request made late in the evening shows its Istanbul day', () => {
  expect(messageOf(request('pending', { requested_at: '2025-03-04T21:30:00Z' }))).toBe(
    'Doğrulama isteğiniz 05.03.2025 tarihinde alındı; sırada. Sonuçlanınca bildirim gelir.',
  );
  expect(messageOf(request('pending'))).toBe('Doğrulama isteğiniz alındı; sırada. Sonuçlanınca bildirim gelir.');
});

// The second reason holds nothing but a stop and spaces, so the colon has to go as well.
test.each([
  ['Belge okunmuyor. . ', 'Doğrulanamadı: Belge okunmuyor. Bilgileri düzeltip yeniden isteyebilirsiniz.'],
  [' . ', 'Doğrulanamadı. Bilgileri düzeltip yeniden isteyebilirsiniz.'],
])('the reason "%s" ends in one full stop', (decision_reason, message) => {
  expect(messageOf(request('rejected', { decision_reason }))).toBe(message);
});

test('only who may ask is spared the note about the missing right', () => {
  const noteFor = (role_can_request: boolean, status: string) =>
    GenelServisVerification.view(
      GenelServisVerification.tryParse({ verified: false, role_can_request, request: request(status) })!,
    ).permissionNote;
  expect(noteFor(false, 'rejected')).toContain('«Dükkân düzeni» yetkisi gerekir');
  // A pending request gets no note even without the right, since nothing can be asked while it
  // waits.
  expect([noteFor(true, 'rejected'), noteFor(false, 'pending')]).toEqual([undefined, undefined]);
});
