import { expect, onTestFinished, test, vi } from 'vitest';
import { installPlatform } from '~/platform';
import { CameraDeniedError } from '~/platform/camera';
import { renderInApp } from '~/testing/renderInApp';
import { QrScanner } from './QrScanner';
import { QrScannerView } from './QrScannerView';

async function open({ allowed = true } = {}) {
  const { context, screen, phone } = await renderInApp('page');
  const refuse = async () => Promise.reject(new CameraDeniedError());
  const forbid = () => installPlatform({ openCamera: refuse });
  const allow = allowed ? () => {} : forbid();
  const scanner = new QrScanner();
  const onDetect = vi.fn();
  void context.router.pushPage(
    <QrScannerView scanner={scanner} onDetect={onDetect} hint="Kodu çerçeveye alın." failure="Kamera açılamadı." />,
  );
  if (allowed) await expect.poll(() => scanner.state.camera).toBeDefined();
  const isOn = () => phone.cameras.map(({ closed }) => !closed);
  return { ...context, screen, phone, scanner, onDetect, isOn, allow };
}

test('it hears what is in sight, and nothing once the page has ended', async () => {
  const { router, phone, onDetect, isOn } = await open();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  /** What the camera sees is read, and the next look may follow. */
  const look = async () => {
    phone.cameras[0]!.tick();
    await vi.advanceTimersByTimeAsync(100);
  };
  await look();
  expect(onDetect).not.toHaveBeenCalled();
  phone.codesInSight.push('RN-0001', 'RN-0002');
  await look();
  expect(onDetect.mock.calls).toEqual([[['RN-0001', 'RN-0002']]]);

  router.back();
  await expect.poll(isOn).toEqual([false]);
  await look();
  expect(onDetect).toHaveBeenCalledTimes(1);
});

test('the camera is off while nobody can see its picture', async () => {
  const { router, phone, isOn } = await open();
  phone.hide();
  expect(isOn()).toEqual([false]);
  phone.resume();
  await expect.poll(isOn).toEqual([false, true]);
  void router.pushPage('page');
  await expect.poll(isOn).toEqual([false, false]);
  router.back();
  await expect.poll(isOn).toEqual([false, false, true]);
});

test('without a camera it says what to do, and tries again when told to', async () => {
  const { screen, phone, allow, isOn } = await open({ allowed: false });
  await expect.element(screen.getByText('Kamera açılamadı.')).toBeVisible();
  allow();
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('Kodu çerçeveye alın.')).toBeVisible();
  await expect.poll(isOn).toEqual([true]);
  phone.cameras[0]!.lose();
  await expect.element(screen.getByText('Kamera açılamadı.')).toBeVisible();
});

test('the torch goes out with the camera', async () => {
  const { phone, scanner } = await open();
  await scanner.toggleTorch();
  expect([scanner.state.torchOn, phone.cameras[0]!.calls]).toEqual([true, ['torch true']]);
  await scanner.restart();
  expect(scanner.state.torchOn).toBe(false);
});
