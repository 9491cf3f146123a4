import { rmSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { playwright } from '@vitest/browser-playwright';
import type { Plugin } from 'vite';
import { defineConfig, mergeConfig } from 'vitest/config';
import { findChromium } from './scripts/chromium.mjs';
import { testStart } from './scripts/testClock.mjs';
import app from './vite.config.ts';

// Far from Istanbul on purpose, where it is still yesterday: a clock or a day that leaks the device's zone shows at
// once.
const elsewhere = 'Pacific/Honolulu';
process.env.TZ = elsewhere;

const phone = (...args: string[]) => ({
  enabled: true,
  headless: true,
  screenshotFailures: false,
  viewport: { width: 360, height: 740 },
  instances: [{ browser: 'chromium' as const }],
  provider: playwright({
    launchOptions: { executablePath: findChromium(), args },
    contextOptions: { timezoneId: elsewhere, locale: 'en-US' },
    actionTimeout: 20_000,
  }),
});

declare module 'vitest' {
  interface ProvidedContext {
    testStart: number;
  }
}

/**
 * What the camera sees: JPEG pictures one after the other. The browser reads it each time that the camera is turned on.
 */
const film = join(tmpdir(), `ravelo-film-${process.pid}.mjpeg`);
process.on('exit', () => rmSync(film, { force: true }));

/**
 * Lets a page keep the scripts that its test files share, as they don't change during a run. A header in the server's
 * settings would do it as well, but hold for mocks, too.
 */
const keptScripts: Plugin = {
  name: 'ravelo-kept-scripts',
  configureServer: ({ middlewares }) =>
    void middlewares.use((_, response, next) => {
      const setHeader = response.setHeader.bind(response);
      response.setHeader = (name, value) => setHeader(name, value === 'no-cache' ? 'max-age=86400' : value);
      next();
    }),
};

export default mergeConfig(
  app,
  defineConfig({
    plugins: process.argv.includes('run') ? [keptScripts] : [],
    // One that is found in the middle of a test would begin that test anew, with a second React.
    optimizeDeps: {
      include: [
        ...['react', 'react/jsx-dev-runtime', 'react-dom/client', 'vitest-browser-react'],
        ...['@base-ui/react/menu', '@tanstack/react-virtual'],
        ...['hono', 'hono/etag', 'hono/http-exception', 'hono/streaming'],
        'temporal-polyfill/global',
      ],
    },
    test: {
      // The first test of a screen also waits for its scripts to be prepared, on machines of any speed.
      testTimeout: 60_000,
      expect: { poll: { timeout: 20_000 } },
      provide: { testStart: testStart() },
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
            sequence: { groupOrder: 1 },
            include: ['src/**/*.test.tsx'],
            exclude: ['**/*.camera.test.tsx'],
            setupFiles: ['src/testing/page.ts'],
            browser: phone(),
          },
        },
        {
          extends: true,
          test: {
            name: 'camera',
            // It reads pictures in real time, so the others come first; all of its tests share one film.
            sequence: { groupOrder: 2 },
            maxWorkers: 1,
            include: ['src/**/*.camera.test.tsx'],
            setupFiles: ['src/testing/page.ts'],
            browser: {
              ...phone(
                '--use-fake-device-for-media-stream',
                '--use-fake-ui-for-media-stream',
                `--use-file-for-fake-video-capture=${film}`,
              ),
              commands: {
                playFilm: (_, pictures: readonly number[][]) => writeFile(film, Buffer.from(pictures.flat())),
              },
            },
          },
        },
      ],
    },
  }),
);
