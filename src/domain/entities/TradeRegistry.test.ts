/*
 * Checks the registry parser against the packaged file and against broken input. The first test
 * keeps that file and `businessCategories` in step, order included, so a trade must be changed in
 * both.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { businessCategories } from '~/domain/enums/businessCategories';
import { TradeRegistry } from './TradeRegistry';

test('the packaged registry names the trades as the app does', () => {
  const registry = TradeRegistry.tryParse(readFileSync('public/assets/registry/trades.registry.json', 'utf8'));
  expect(registry?.trades.map(({ key, label }) => ({ key, label }))).toEqual(businessCategories);
});

test('unusable trades are left out, a registry without its numbers is none', () => {
  // Only the last entry survives: the others are no object, lack a label or have an empty key. Its
  // empty slug is replaced by one made from the key.
  const trades = [7, { key: 'lastik' }, { key: '', label: 'x' }, { key: 'oto_cam', label: 'Oto Cam', slug: '' }];
  expect(TradeRegistry.tryParse(JSON.stringify({ schema_version: 1, registry_version: 12, trades }))).toEqual({
    registryVersion: 12,
    trades: [{ key: 'oto_cam', label: 'Oto Cam', slug: 'oto-cam' }],
  });
  const broken = ['', '[]', '{"registry_version":12}', '{"schema_version":1,"registry_version":"12"}'];
  expect(broken.map(TradeRegistry.tryParse)).toEqual([undefined, undefined, undefined, undefined]);
});
