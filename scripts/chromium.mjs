import { findProgram } from './findProgram.mjs';

/** The Chromium that the setting CHROMIUM names, else one on the PATH; undefined leaves it to Playwright's own. */
export const findChromium = () =>
  process.env.CHROMIUM ||
  findProgram('chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome');
