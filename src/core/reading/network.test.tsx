import { expect, onTestFinished, test } from 'vitest';
import { readingFiles } from './readingFiles';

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
