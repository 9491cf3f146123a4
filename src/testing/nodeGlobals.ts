// What browsers have and Node.js lacks.
import 'temporal-polyfill/global';

globalThis.reportError ??= (error) =>
  queueMicrotask(() => {
    throw error;
  });
