import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import ravelo from './package.json' with { type: 'json' };
import { backendPlugin } from './scripts/backendPlugin.ts';
import { featureFiles, notFromTheStart, sharedFiles, startPreload } from './scripts/builtFiles.ts';
import { iconPlugin } from './scripts/iconPlugin.ts';
import { installationPlugin } from './scripts/installationPlugin.ts';
import { licensesPlugin } from './scripts/licensesPlugin.ts';
import { policyPlugin } from './scripts/policyPlugin.ts';
import { themePlugin } from './scripts/themePlugin.ts';

const buildNumber = process.env.BUILD_NUMBER ?? '1';

/** Many servers don't know `.mjs` as a script, and browsers run nothing else. */
const assetFileNames = ({ names: [name] }: { names: readonly string[] }) =>
  `assets/[name]-[hash]${name?.endsWith('.mjs') ? '.js' : '[extname]'}`;

const checks = {
  // On a busy machine they would warn of the workers, which take longer to write than the rest.
  bundlerTimings: false,
  // `sharedFiles` decides what comes together.
  ineffectiveDynamicImport: false,
};

export default defineConfig({
  plugins: [
    react(),
    featureFiles,
    iconPlugin(),
    themePlugin,
    backendPlugin(),
    installationPlugin(),
    startPreload,
    licensesPlugin,
    policyPlugin(),
  ],
  resolve: { alias: { '~': `${import.meta.dirname}/src` } },
  define: { __APP_VERSION__: JSON.stringify(ravelo.version), __APP_BUILD__: JSON.stringify(buildNumber) },
  // Met only when a code is read or drawn; found that late, they would make the page reload.
  optimizeDeps: {
    include: ['onnxruntime-web/wasm', '@base-ui/react/tooltip', 'zxing-wasm/reader', 'zxing-wasm/writer'],
  },
  worker: { plugins: () => [licensesPlugin], rolldownOptions: { output: { assetFileNames }, checks } },
  build: {
    target: ['chrome119', 'safari17'],
    modulePreload: { polyfill: false, resolveDependencies: notFromTheStart },
    rolldownOptions: {
      output: { codeSplitting: { groups: sharedFiles } },
      checks,
    },
  },
});
