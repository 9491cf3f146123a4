import 'temporal-polyfill/global';
import { getRequestListener } from '@hono/node-server';
import type { Connect, Plugin } from 'vite';
import { createBackend } from '../backend/index.ts';
import type { World } from '../backend/world.ts';
import isolation from '../src/isolation.json' with { type: 'json' };

const isApi = (url = '') => /^\/(api\/|up$)/.test(url);

/**
 * Serves the stand-in backend beside the app, on the same address; without a world of its own, with the demo workshop.
 * The built app comes with the headers that any host should send.
 */
export function backendPlugin(world?: World): Plugin {
  const serve = ({ middlewares }: { middlewares: Connect.Server }) => {
    const answer = getRequestListener(createBackend(world).fetch, { overrideGlobalObjects: false });
    middlewares.use((request, response, next) => (isApi(request.url) ? answer(request, response) : next()));
  };
  return {
    name: 'ravelo-backend',
    config: () => ({ preview: { headers: isolation } }),
    configureServer: serve,
    configurePreviewServer: serve,
  };
}
