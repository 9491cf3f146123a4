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
  const { loadNetwork } = await import('./loadNetwork');
  await expect(loadNetwork(readingFiles.faces.address)).resolves.toBeTypeOf('function');
});
