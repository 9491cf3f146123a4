/** What an app does in the background ends with it: call the result. */
export function followWorkers(): () => void {
  const { Worker } = window;
  const begun: Worker[] = [];
  window.Worker = class extends Worker {
    constructor(...how: ConstructorParameters<typeof Worker>) {
      super(...how);
      begun.push(this);
    }
  };
  return () => {
    window.Worker = Worker;
    for (const worker of begun) worker.terminate();
  };
}
