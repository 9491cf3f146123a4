import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { startSession } from '~/testing/session';
import type { Row } from '../../../backend/Row';
import { IntakeDraft } from './IntakeDraft';
import { IntakeMetrics } from './IntakeMetrics';
import { QuickIntakeService, quickIntakeServiceProvider } from './QuickIntakeService';

async function start() {
  const session = startSession({ as: 'owner' });
  await session.client.loadToken();
  const written = () => session.world.requests.filter(({ method }) => method === 'POST').map(({ path }) => path);
  return { ...session, written, service: session.container.read(quickIntakeServiceProvider) };
}

const draftOf = (changes: Partial<IntakeDraft>) => ({ ...IntakeDraft.start('1', '1'), ...changes });

test.each([
  ['34 cyr 215', { customer_id: 2, brought_by_name: 'Ayşe Şahin', owner_phone: '05335550102' }],
  ['34RD8123', { customer_id: null, brought_by_name: null, owner_name: null }],
])('the registered vehicle %s gets its order and nothing else, with its owner if it has one', async (plate, order) => {
  const { service, world, written } = await start();
  const known = await service.lookup(plate);
  const registered = known && (await service.describe(known));
  await service.sendDraft(draftOf({ plate, registered }), async () => {});
  expect(written()).toEqual(['/api/service-orders']);
  expect(world.serviceOrders.at(-1)).toMatchObject(order);
});

test.each([
  ['customers', 'full_name', '/customers', { name: 'Ali Er' }, { name: 'Ali Eroğlu' }],
  ['vehicles', 'brand', '/vehicles', { brand: 'Fiat' }, { brand: 'Ford' }],
  ['serviceOrders', 'customer_complaint', '/service-orders', { complaint: 'Ses' }, { complaint: 'Ses, titreme' }],
] as const)('what a colleague has changed in new %s is told once', async (table, field, url, typed, corrected) => {
  const { service, world, network } = await start();
  let draft: IntakeDraft = draftOf({ plate: '34 ZZT 123', phone: '05325559911', ...typed });
  const send = () =>
    service.sendDraft(draft, async (noted) => {
      draft = noted;
    });
  network.intercept = (request) => {
    network.deaf = request.method === 'POST' && request.url.endsWith(url);
    return undefined;
  };
  await expect(send()).rejects.toThrow();
  Object.assign(network, { intercept: undefined, deaf: false });
  const made: Row = world[table].at(-1)!;
  made[field] = 'Usta';
  draft = { ...draft, ...corrected };
  await expect(send()).rejects.toThrow('«Usta»');
  expect(made[field]).toBe('Usta');
  await send();
  expect(made[field]).toBe(Object.values(corrected)[0]);
});

test('who has heard of data protection has not agreed to advertising', async () => {
  const { service, world } = await start();
  await service.sendDraft(draftOf({ plate: '34 ZZT 123', phone: '05325559911', kvkk: true }), async () => {});
  expect(world.customers.at(-1)).toMatchObject({ kvkk_consent: true, marketing_consent: false });
});

test('a new customer without a name is called after the phone number, else the plate', () => {
  expect([
    QuickIntakeService.fallbackName('Ali', '0532', '34 ABC 123'),
    QuickIntakeService.fallbackName('', '0532', '34 ABC 123'),
    QuickIntakeService.fallbackName('', '', '34 ABC 123'),
    QuickIntakeService.fallbackName('', '', ''),
  ]).toEqual(['Ali', '0532', 'Müşteri · 34 ABC 123', 'Müşteri']);
});

test('a year counts up to the next one, on the calendar of Istanbul', () => {
  onTestFinished(AppClock.replace(() => Temporal.Instant.from('2024-12-31T21:30:00Z')));
  expect(['1949', '1950', ' 2020 ', '2026', '2027', '20', 'iki'].map(QuickIntakeService.yearOf)).toEqual([
    undefined,
    1950,
    2020,
    2026,
    undefined,
    undefined,
    undefined,
  ]);
});

test.each([
  [48_250.9, false, 'ms=48250;path=new;scan=true;resumed=false;appt=false;method=manual'],
  [48_250, true, 'ms=48250;path=new;scan=true;resumed=true;appt=false;method=manual'],
  [3_600_001, false, 'ms=3600000;path=new;scan=true;resumed=true;appt=false;method=manual'],
])('an intake of %d ms, resumed: %s', (ms, resumed, header) => {
  const measured = IntakeMetrics.measure({
    ms,
    resumed,
    path: 'new',
    scanned: true,
    appointment: false,
    method: 'manual',
  });
  expect(IntakeMetrics.toHeader(measured)).toBe(header);
});
