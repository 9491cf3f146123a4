// What browsers have and Node.js lacks.
import '~/platform/olderPhones';

globalThis.reportError ??= (error) =>
  queueMicrotask(() => {
    throw error;
  });
