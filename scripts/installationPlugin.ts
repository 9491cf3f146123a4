import type { Plugin, PluginOption } from 'vite';
import { VitePWA } from 'vite-plugin-pwa';
import { beginnings } from './builtFiles.ts';

/** The service worker of a built app that was served here before would go on showing it: this one clears it away. */
const FAREWELL = `
addEventListener('install', () => skipWaiting());
addEventListener('activate', async () => {
  await registration.unregister();
  for (const client of await clients.matchAll()) client.navigate(client.url);
});`;

const noWorker: Plugin = {
  name: 'ravelo-no-worker',
  configureServer: ({ middlewares }) => {
    middlewares.use('/sw.js', (_, response) => {
      response.setHeader('Content-Type', 'text/javascript');
      response.end(FAREWELL);
    });
  },
};

/**
 * Makes the built app one that a phone can install: how it looks on the home screen, and a service worker that keeps
 * its code there. The development server has neither.
 */
export function installationPlugin(): PluginOption {
  const pwa = VitePWA({
    // The app does it itself, once its start is over.
    injectRegister: false,
    manifest: {
      id: '/',
      name: 'Ravelo',
      short_name: 'Ravelo',
      description: 'Oto servisleri ve araç sahipleri için Ravelo',
      lang: 'tr',
      display: 'standalone',
      background_color: '#0F172A',
      theme_color: '#0F172A',
      icons: [
        { src: 'icon.png', sizes: '512x512', type: 'image/png' },
        { src: 'icon-maskable.png', sizes: '512x512', type: 'image/png', purpose: 'maskable' },
      ],
    },
    strategies: 'injectManifest',
    srcDir: `${import.meta.dirname}/../src`,
    filename: 'sw.ts',
    injectManifest: {
      globPatterns: ['**/*.{html,js,css,svg,png,json,webmanifest}'],
      // These have another name in each version.
      dontCacheBustURLsMatching: /^assets\/[^/]+$/,
      manifestTransforms: [(all) => ({ manifest: all.map((file) => ({ ...file, bytes: file.size })) })],
      // The usual one is built with a warning.
      rollupFormat: 'iife',
    },
    integration: {
      beforeBuildServiceWorker({ injectManifest }) {
        // What the patterns find has a size as well.
        injectManifest.additionalManifestEntries = [];
      },
      configureCustomSWViteBuild(build) {
        build.logLevel = 'warn';
        build.define = { ...build.define, __APP_BEGINNINGS__: JSON.stringify([...beginnings].sort()) };
      },
    },
  });
  return [pwa, noWorker];
}
