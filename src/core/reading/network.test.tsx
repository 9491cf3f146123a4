import { expect, onTestFinished, test } from 'vitest';
import { readingFiles } from './readingFiles';

test('a reader at work says so: on a slow phone it could be taken for a dead one', async () => {
  const reader = new Worker(new URL('../../platform/pictureReader/worker.ts', import.meta.url), { type: 'module' });
  onTestFinished(() => reader.terminate());
  const signs = await new Promise<number>((answered) => {
    let heard = 0;
    reader.onmessage = ({ data }) => (data.id === undefined ? heard++ : answered(heard));
    reader.postMessage({ id: 1 });
  });
  expect(signs).toBeGreaterThan(2);
});

test('the readers start on phones that refuse them more than 512 MB', async () => {
  const { Memory } = WebAssembly;
  onTestFinished(() => void Object.assign(WebAssembly, { Memory }));
  WebAssembly.Memory = class extends Memory {
    constructor(wanted: WebAssembly.MemoryDescriptor) {
      if ((wanted.maximum ?? Infinity) * 65_536 > 512 * 2 ** 20) throw new RangeError('Out of memory');
      super(wanted);
    }
  };
  const { network } = await import('./network');
  const { Tensor } = await import('onnxruntime-web/wasm');
  const look = network(readingFiles.faces.address);
  await expect(look(new Tensor('float32', new Float32Array(3 * 320 * 240), [1, 3, 240, 320]))).resolves.toBeDefined();
});
