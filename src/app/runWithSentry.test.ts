import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const sendBeacon = vi.fn();
const packageInfo = () => ({ version: '2.4.0', buildNumber: '118' });
const sent = () => sendBeacon.mock.calls.map(([address, body]) => ({ address, ...JSON.parse(body) }));

/** A fresh page with its own reporter. */
async function openPage(environment: Record<string, string | boolean>) {
  vi.resetModules();
  for (const [name, value] of Object.entries(environment)) vi.stubEnv(name, value as string);
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  const { runWithSentry } = await import('./runWithSentry');
  const { CrashReporter } = await import('~/core/monitoring/CrashReporter');
  const fail = (type: string, details: object) => page.dispatchEvent(Object.assign(new Event(type), details));
  return { runWithSentry, CrashReporter, fail };
}

beforeEach(() => {
  vi.stubGlobal('navigator', { sendBeacon });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
  sendBeacon.mockReset();
});

test('an error that nobody caught is sent with its cause and trail, and nothing personal in it', async () => {
  const { runWithSentry, CrashReporter, fail } = await openPage({
    PROD: true,
    VITE_CRASH_DSN: 'https://crash.example/7',
  });
  await runWithSentry(() => {
    CrashReporter.addBreadcrumb({ message: 'ara 34ABC123', category: 'search', data: { phones: ['05321234567'] } });
    fail('error', { error: new Error('ali@example.com', { cause: new TypeError('34 ABC 123') }) });
  }, packageInfo);
  fail('unhandledrejection', { reason: undefined });
  CrashReporter.captureMessage('auth.revoke_failed', { tags: { channel: 'auth', link: '/takip/x7Yz' } });

  const [crash, rejection, message] = sent();
  expect(crash).toMatchObject({
    address: 'https://crash.example/7',
    environment: 'production',
    release: 'ravelo@2.4.0+118',
    exceptions: [
      { type: 'Error', value: '[e-posta]' },
      { type: 'TypeError', value: '[plaka]' },
    ],
    breadcrumbs: [{ message: 'ara [plaka]', category: 'search', level: 'info', data: { phones: ['[telefon]'] } }],
  });
  expect(rejection.exceptions).toMatchObject([{ type: 'undefined' }]);
  expect(message).toMatchObject({ message: 'auth.revoke_failed', tags: { channel: 'auth', link: '/takip/[token]' } });
  expect(JSON.stringify(sent())).not.toMatch(/ali@|34 ?ABC|0532|x7Yz/);
});

test('without an address nothing leaves the device, and the app runs without package information', async () => {
  const { runWithSentry, CrashReporter } = await openPage({ PROD: true, VITE_CRASH_DSN: '' });
  const run = vi.fn();
  await runWithSentry(run, () => {
    throw new Error();
  });
  CrashReporter.captureException(new Error('x'));
  expect(run).toHaveBeenCalledOnce();
  expect(sendBeacon).not.toHaveBeenCalled();
  expect(CrashReporter.events).toMatchObject([{ exceptions: [{ value: 'x' }], release: undefined }]);
});

test('a reporter that cannot send does not disturb the app', async () => {
  const { runWithSentry, CrashReporter } = await openPage({ PROD: true, VITE_CRASH_DSN: 'no address' });
  sendBeacon.mockImplementation(() => {
    throw new TypeError();
  });
  await runWithSentry(() => CrashReporter.captureMessage('x'), packageInfo);
  expect(CrashReporter.events).toHaveLength(1);
});

test('a build for developers runs without reports', async () => {
  const { runWithSentry, CrashReporter, fail } = await openPage({
    PROD: false,
    VITE_CRASH_DSN: 'https://crash.example/7',
  });
  await runWithSentry(() => fail('error', { error: new Error('x') }), packageInfo);
  expect(CrashReporter.events).toEqual([]);
});
