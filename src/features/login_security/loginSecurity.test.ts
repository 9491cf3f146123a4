/*
 * Checks by tables which scanned texts yield a panel token, and how the time of last use is worded
 * against a fixed noon.
 */
import { expect, test } from 'vitest';
import { parsePanelQrToken } from './parsePanelQrToken';
import { sessionLastSeenText } from './sessionLastSeenText';

/**
 * Three characters times 16 make 48, just the length that the pattern asks for; the cases below
 * add or drop one.
 */
const token = 'aB3'.repeat(16);

test.each([
  [` https://panel.example/x/panel-baglan#t=${token}\n`, token],
  [`panel.example/panel-baglan#t=${token}a`, undefined],
  [`panel.example/panel-baglan#t=${token.slice(1)}`, undefined],
  [`panel.example/panel-baglan#t=${token.slice(1)}ş`, undefined],
  [`panel.example/panel-baglan#t=${token}&x=1`, undefined],
  [token, undefined],
])('the code "%s"', (text, found) => {
  expect(parsePanelQrToken(text)).toBe(found);
});

// Mostly pairs around a limit: 1 min 59 s ago is still "Şimdi", 2 min is counted. A time in the
// future reads as now, too.
test.each([
  ['2025-03-05T12:05:00Z', 'Şimdi'],
  ['2025-03-05T11:58:01Z', 'Şimdi'],
  ['2025-03-05T11:58:00Z', '2 dk önce'],
  ['2025-03-05T11:00:01Z', '59 dk önce'],
  ['2025-03-05T11:00:00Z', '1 sa önce'],
  ['2025-03-04T12:00:01Z', '23 sa önce'],
  ['2025-03-04T12:00:00Z', 'Dün'],
  ['2025-03-03T12:00:00Z', '03.03.2025'],
])('last seen %s: %s', (lastUsedAt, text) => {
  expect(sessionLastSeenText(Temporal.Instant.from(lastUsedAt), Temporal.Instant.from('2025-03-05T12:00:00Z'))).toBe(
    text,
  );
});
