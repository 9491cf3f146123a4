/*
 * Plays this thread's seeds in turn, posting each day's outcome.
 */
import '~/testing/nodeGlobals';
import { parentPort, workerData } from 'node:worker_threads';
import { playDay } from '~/testing/storm/playDay';

for (const seed of workerData) parentPort?.postMessage(await playDay(seed));
