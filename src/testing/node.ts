/*
 * Has what `startClock` returns for `testStart` run before each test.
 */
import { beforeEach, inject } from 'vitest';
import { startClock } from '../../scripts/testClock.mjs';
import './nodeGlobals';

beforeEach(startClock(inject('testStart')));
