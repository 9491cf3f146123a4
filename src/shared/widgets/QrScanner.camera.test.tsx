import { expect, test, vi } from 'vitest';
import { commands } from 'vitest/browser';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import writer from 'zxing-wasm/writer/zxing_writer.wasm?url';
import { installPlatform } from '~/platform';
import { openBrowserCamera } from '~/platform/openBrowserCamera';
import { openBrowserQrReader } from '~/platform/qrReader';
import { renderInApp } from '~/testing/renderInApp';
import { QrScanner } from './QrScanner';
import { QrScannerView } from './QrScannerView';

const TEXT = `https://panel.example/panel-baglan#t=${'aB3'.repeat(16)}`;

prepareZXingModule({ overrides: { locateFile: () => writer } });

interface Scene {
  text?: string;
  format?: 'QRCode' | 'Code128';
  tilt?: number;
  /** 1 at noon. */
  light?: number;
}

/** A code on a grey wall. */
async function draw({ text = TEXT, format = 'QRCode', tilt = 0, light = 1 }: Scene): Promise<number[]> {
  const { image } = await writeBarcode(text, { format, scale: format === 'QRCode' ? 9 : 3 });
  const canvas = new OffscreenCanvas(720, 1280);
  const pen = canvas.getContext('2d')!;
  pen.filter = `brightness(${light})`;
  pen.fillStyle = '#999';
  pen.fillRect(0, 0, 720, 1280);
  pen.translate(360, 640);
  pen.rotate((tilt * Math.PI) / 180);
  const code = await createImageBitmap(image!);
  pen.drawImage(code, -code.width / 2, -code.height / 2);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  return Array.from(new Uint8Array(await picture.arrayBuffer()));
}

test.each<[string, Scene, QrScanner]>([
  ['upright', {}, new QrScanner()],
  ['askew', { tilt: 30 }, new QrScanner()],
  ['in the dark', { tilt: -10, light: 0.08 }, new QrScanner()],
  ['made of bars', { text: 'RN-0001-0042', format: 'Code128' }, new QrScanner('any')],
])('a code %s is read, and then the camera is off', async (_, scene, scanner) => {
  await commands.playFilm([await draw(scene)]);
  const { context, screen } = await renderInApp('page');
  installPlatform({ openCamera: openBrowserCamera, openQrReader: openBrowserQrReader });
  const onDetect = vi.fn();
  void context.router.pushPage(
    <QrScannerView scanner={scanner} onDetect={onDetect} hint="Kodu çerçeveye alın." failure="Kamera yok" />,
  );
  await expect.poll(() => onDetect.mock.calls[0], { timeout: 40_000 }).toEqual([[scene.text ?? TEXT]]);
  const video = screen.container.querySelector('video')!;
  const [track] = (video.srcObject as MediaStream).getTracks();
  context.router.back();
  await expect.poll(() => track!.readyState).toBe('ended');
});
