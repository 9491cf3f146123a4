import type { KeptWorker } from './KeptWorker';

/**
 * One user's share of a worker that others need as well. It starts to load at once; whoever gives it a task hears of a
 * failure.
 */
export function shareWorker<Input, Output>(load: () => Promise<KeptWorker<Input, Output>>) {
  const loading = load();
  loading.then((worker) => worker.open()).catch(() => {});
  let isOpen = true;
  return {
    warmUp: async (onDownload: (part: number) => void) => (await loading).warmUp(onDownload),
    async carryOut(input: Input, handedOver: Transferable[]): Promise<Output> {
      if (!isOpen) throw new Error('This share of the worker was closed');
      return (await loading).carryOut(input, handedOver);
    },
    close() {
      if (isOpen) loading.then((worker) => worker.close()).catch(() => {});
      isOpen = false;
    },
  };
}
