import { playwright } from '@vitest/browser-playwright';
import { defineConfig, mergeConfig } from 'vitest/config';
import { findChromium } from './scripts/chromium.mjs';
import app from './vite.config.ts';

// Far from Istanbul on purpose: a wall clock that leaks the device's zone shows at once.
const elsewhere = 'America/New_York';
process.env.TZ = elsewhere;

export default mergeConfig(
  app,
  defineConfig({
    test: {
      // The first test of a screen also waits for its scripts to be prepared, on machines of any speed.
      testTimeout: 30_000,
      expect: { poll: { timeout: 10_000 } },
      projects: [
        {
          extends: true,
          test: {
            name: 'rules',
            include: ['{src,backend}/**/*.test.ts'],
            environment: 'node',
            setupFiles: ['src/testing/node.ts'],
          },
        },
        {
          extends: true,
          test: {
            name: 'screens',
            // Each page is a browser's worth of work.
            maxWorkers: 4,
            include: ['src/**/*.test.tsx'],
            setupFiles: ['src/testing/setup.ts'],
            browser: {
              enabled: true,
              headless: true,
              screenshotFailures: false,
              viewport: { width: 360, height: 740 },
              instances: [{ browser: 'chromium' }],
              provider: playwright({
                launchOptions: { executablePath: findChromium() },
                contextOptions: { timezoneId: elsewhere, locale: 'en-US' },
                actionTimeout: 10_000,
              }),
            },
          },
        },
      ],
    },
  }),
);
