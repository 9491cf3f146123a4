/*
 * Checks with a played worker that a share passes on at most one `close`, and refuses tasks from
 * then on.
 */
import { expect, test, vi } from 'vitest';
import type { KeptWorker } from './KeptWorker';
import { shareWorker } from './shareWorker';

test('who closes a share twice takes the worker from nobody else, and has no more use of it', async () => {
  const worker = { open: async () => {}, close: vi.fn(), carryOut: async () => 'read' };
  const { carryOut, close } = shareWorker(async () => worker as unknown as KeptWorker<string, string>);
  expect(await carryOut('frame', [])).toBe('read');
  close();
  close();
  await expect(carryOut('frame', [])).rejects.toThrow('closed');
  // The share closes the worker through a promise; the rejection awaited above gives that call
  // time to arrive.
  expect(worker.close).toHaveBeenCalledOnce();
});
