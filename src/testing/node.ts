import { beforeEach, inject } from 'vitest';
import { startClock } from '../../scripts/testClock.mjs';
// What browsers have and Node.js lacks.
import 'temporal-polyfill/global';

globalThis.reportError ??= (error) =>
  queueMicrotask(() => {
    throw error;
  });

beforeEach(startClock(inject('testStart')));
