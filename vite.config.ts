import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { iconPlugin } from './scripts/iconPlugin.ts';

export default defineConfig({
  plugins: [react(), iconPlugin()],
  resolve: { alias: { '~': `${import.meta.dirname}/src` } },
  build: { target: 'chrome109' },
});
