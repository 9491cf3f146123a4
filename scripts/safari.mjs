import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { findProgram } from './findProgram.mjs';

/** A screen, and on it what drives the browser. They end when their input does: with this process, whatever ends it. */
const PROGRAMS = `
  Xvfb -displayfd 1 -screen 0 800x1000x24 | { read -r screen; DISPLAY=:$screen exec WebKitWebDriver --port=$0; } &
  read -r _
  kill 0`;

const LONGEST_MS = 60_000;
const ELEMENT = 'element-6066-11e4-a52e-4f735466cecf';
const TAPPABLE = 'ancestor-or-self::*[self::button or self::label or @role="button"]';

export const hasSafari = () => Boolean(findProgram('WebKitWebDriver') && findProgram('Xvfb'));

async function freePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address();
  server.close();
  return port;
}

/** Asks until there is an answer. A page that moves or loads refuses some questions. */
async function until(wish, ask) {
  let refusal = '';
  for (const start = performance.now(); performance.now() - start < LONGEST_MS; await pause(50)) {
    try {
      const answer = await ask();
      if (answer) return answer;
    } catch ({ message }) {
      refusal = `: ${message}`;
    }
  }
  throw new Error(`${wish} in vain${refusal}`);
}

/** Runs in the page. */
function isInView(name) {
  const found = document.querySelector(`[aria-label="${name}"]`);
  if (!found) return false;
  const { x, y, width, height } = found.getBoundingClientRect();
  return document.elementFromPoint(x + width / 2, y + height / 2) === found;
}

/** Runs in the page. */
async function standsStill(element) {
  const place = async () => {
    await new Promise(requestAnimationFrame);
    return JSON.stringify(element.getBoundingClientRect());
  };
  const before = await place();
  return before === (await place());
}

/** Opens Safari's engine. Its taps are real ones: it allows what only they may do. */
export async function openSafari(origin) {
  const port = await freePort();
  const env = {
    ...process.env,
    // Root has none.
    WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1',
    // Without a graphics card, the other way crashes now and then.
    WEBKIT_SKIA_ENABLE_CPU_RENDERING: '1',
  };
  const programs = spawn('sh', ['-c', PROGRAMS, port], { detached: true, stdio: ['pipe', 'ignore', 'ignore'], env });

  const send = async (method, path, content) => {
    const signal = AbortSignal.timeout(LONGEST_MS);
    const body = content && JSON.stringify(content);
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, { method, body, signal });
    const { value } = await reply.json();
    if (value?.error) throw new Error(value.message || value.error);
    return value;
  };
  await until('Waited for WebKitWebDriver', () => send('GET', '/status'));
  // Other hosts are out of reach.
  const proxy = { proxyType: 'manual', sslProxy: 'localhost:1' };
  const { sessionId } = await send('POST', '/session', { capabilities: { alwaysMatch: { proxy } } });
  const call = (method, path, content) => send(method, `/session/${sessionId}${path}`, content);
  const run = (question, ...details) =>
    call('POST', '/execute/sync', { script: `return (${question})(...arguments)`, args: details });
  const page = await call('GET', '/window');
  await call('POST', '/window/rect', { width: 390, height: 844 });

  /** Taps the last thing that a path leads to. */
  const press = (name, path) =>
    until(`Looked for "${name}"`, async () => {
      const element = await call('POST', '/element', { using: 'xpath', value: `(${path})[last()]` });
      if (!(await run(standsStill, element))) return undefined;
      await call('POST', `/element/${element[ELEMENT]}/click`, {});
      return element[ELEMENT];
    });

  return {
    open: (path) => call('POST', '/url', { url: new URL(path, origin).href }),
    /** Like the browser's own button, it passes over what no tap has put into history. */
    back: () => call('POST', '/back', {}),
    run,
    until: (question, ...details) => until(`Asked ${question}`, () => run(question, ...details)),

    tap: (name) => press(name, `//*[@aria-label="${name}" or normalize-space()="${name}"]/${TAPPABLE}`),

    async enter(label, text) {
      const field = await press(label, `//*[@id=//label[normalize-space()="${label}"]/@for]`);
      await call('POST', `/element/${field}/value`, { text });
    },

    see: (name) => until(`Looked for "${name}" in sight`, () => run(isInView, name)),

    scrollTo: (name) =>
      until(`Scrolled to "${name}"`, async () => {
        if (await run(isInView, name)) return true;
        const wheel = { type: 'scroll', origin: 'viewport', x: 200, y: 500, deltaX: 0, deltaY: 100, duration: 0 };
        await call('POST', '/actions', { actions: [{ type: 'wheel', id: 'wheel', actions: [wheel] }] });
        await call('DELETE', '/actions');
        return false;
      }),

    /** Closes the other window that a tap has opened, and gives the address in it. */
    async takeOpened() {
      const other = await until('Waited for another window', async () => {
        const windows = await call('GET', '/window/handles');
        return windows.find((window) => window !== page);
      });
      await call('POST', '/window', { handle: other });
      const address = await until('Waited for the address of the other window', async () => {
        const url = await call('GET', '/url');
        return url !== 'about:blank' && url;
      });
      await call('DELETE', '/window');
      await call('POST', '/window', { handle: page });
      return address;
    },

    close: () => programs.stdin.end(),
  };
}
