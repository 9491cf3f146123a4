import { expect, test } from 'vitest';
import { parseLocation } from '~/core/router/AppLocation';
import { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';
import { type Guarded, redirect } from './redirect';

const out: Guarded = { starting: false, customerModeEnabled: true, mode: 'business', legalClear: false };

function signedIn(permissions: string[], business: Record<string, unknown> = {}): Guarded {
  const user = User.fromJson({ id: 7 }, '1');
  const access = UserAccess.fromMembership({ permissions });
  return { ...out, legalClear: true, user: { ...user, access }, business: Business.fromJson({ id: 1, ...business }) };
}

const inside = signedIn(['orders.create', 'quotes.view'], { platform_capabilities: { quote_center: true } });
const apprentice = signedIn([], { platform_capabilities: { quote_center: true } });
const waiting = { ...inside, legalClear: false };

test.each<[who: string, Guarded, from: string, to: string | undefined]>([
  ['while starting', { ...out, starting: true }, '/orders/1', '/splash'],
  ['while starting', { ...out, starting: true }, '/splash', undefined],
  ['signed out in business mode', out, '/orders/1', '/login'],
  ['signed out in business mode', out, '/legal-docs/terms', undefined],
  ['signed out in business mode', out, '/legal', '/login'],
  ['signed out in business mode', out, '/legal-docsx', '/login'],
  ['freshly installed', { ...out, mode: undefined }, '/splash', '/m'],
  ['without customer mode', { ...out, customerModeEnabled: false }, '/m/garaj', '/login'],
  ['signed in', inside, '/login', '/dashboard'],
  ['signed in', inside, '/splash', '/dashboard'],
  ['signed in, last used as a customer', { ...inside, mode: 'customer' }, '/splash', '/m'],
  ['signed in', inside, '/vehicles/new?plate=34+ABC+12', '/intake?plate=34+ABC+12'],
  ['signed in', inside, '/vehicles/new', '/intake'],
  ['signed in', inside, '/boosts/submissions', '/notifications'],
  ['signed in', inside, '/job-pool/leads/3', '/dashboard'],
  ['signed in', inside, '/settings/service-districts', undefined],
  ['signed in', inside, '/quote-requests/5', undefined],
  ['signed in', inside, '/parts-suppliers/cart', '/dashboard'],
  ['signed in', inside, '/part-requests', '/dashboard'],
  ['a motorcycle workshop', signedIn([], { categories: ['motosiklet'] }), '/part-requests', undefined],
  ['without the right', apprentice, '/vehicles/new', '/dashboard?uyari=kayit-yetki'],
  ['without the right', apprentice, '/intake?kamera=1', '/dashboard?uyari=kayit-yetki'],
  ['without the right', apprentice, '/bookings', '/dashboard?uyari=randevu-yetki'],
  ['without the right', apprentice, '/quote-requests/5', '/dashboard?uyari=teklif-yetki'],
  ['without the feature', signedIn(['quotes.view']), '/quote-requests', '/dashboard?uyari=teklif-kapali'],
  ['with texts to accept', waiting, '/orders/12?tab=parts', '/legal?from=%2Forders%2F12%3Ftab%3Dparts'],
  ['with texts to accept', waiting, '/login', '/legal?from=%2Fdashboard'],
  ['with texts to accept', waiting, '/legal-docs/terms', undefined],
  ['with texts to accept', waiting, '/m/garaj', undefined],
  ['with nothing to accept', inside, '/legal?from=%2Forders%2F12%3Ftab%3Dparts', '/orders/12?tab=parts'],
  ['with nothing to accept', inside, '/legal?from=%2F%5Cevil.example', '/dashboard'],
])('%s', (_, state, from, to) => {
  expect(redirect(parseLocation(from), state)).toBe(to);
});
