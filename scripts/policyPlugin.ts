import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

type Settings = Readonly<Record<string, string | undefined>>;

const HOST = /^VITE_(\w+_HOST|WEB_SITE)$/;
const API = ['VITE_API_HOST', 'VITE_PICTURE_HOST'];
const REPORTS = ['VITE_CRASH_DSN', 'VITE_PUSH_STREAM'];

const ADDRESSES = [...REPORTS, 'VITE_WEB_PANEL'];

const wordsOf = (setting = '') => setting.split(' ').filter(Boolean);

/** Each has one form: anything else would build an app in which links, pictures or reports fail without a word. */
function checkAddresses(settings: Settings): void {
  for (const name of Object.keys(settings).filter((name) => HOST.test(name))) {
    const wrong = wordsOf(settings[name]).find((host) => !URL.canParse(host) || new URL(host).origin !== host);
    if (wrong) throw new Error(`${name} is to be like "https://example.com", not "${wrong}"`);
  }
  const wrong = ADDRESSES.find((name) => settings[name] && !/^(https?:\/)?\//.test(settings[name]));
  if (wrong) throw new Error(`${wrong} is to begin with "https://", or "/" for the app's own host`);
}

/** An address without a host is one of the app's own. */
const hostsIn = (settings: Settings, names: readonly string[]) =>
  names.flatMap((name) => wordsOf(settings[name])).flatMap((url) => (URL.canParse(url) ? new URL(url).origin : []));

const hashesOf = (styles: Iterable<RegExpMatchArray>) =>
  Array.from(styles, ([, style = '']) => `'sha256-${createHash('sha256').update(style).digest('base64')}'`);

/** What the page may load and run, whatever a reply or a link brings along. */
function policyOf(html: string, settings: Settings): string {
  const rules = {
    'default-src': ["'self'"],
    // The readers are WebAssembly, and the code that copies a photo comes with the app's as a blob.
    'script-src': ["'self'", "'wasm-unsafe-eval'"],
    'worker-src': ["'self'", 'blob:'],
    'style-src': ["'self'", ...hashesOf(html.matchAll(/<style>(.*?)<\/style>/gs))],
    'img-src': ["'self'", 'blob:', 'data:', ...hostsIn(settings, API)],
    'media-src': ['blob:'],
    'connect-src': ["'self'", 'blob:', ...hostsIn(settings, [...API, ...REPORTS])],
    'object-src': ["'none'"],
    'base-uri': ["'none'"],
    'form-action': ["'none'"],
  };
  return Object.entries(rules)
    .map(([rule, sources]) => `${rule} ${[...new Set(sources)].join(' ')}`)
    .join('; ');
}

/** Writes the built page's security policy into it. The development server needs scripts that this one forbids. */
export function policyPlugin(): Plugin {
  let settings: Settings = {};
  return {
    name: 'ravelo-policy',
    apply: 'build',
    configResolved({ env }) {
      checkAddresses(env);
      settings = env;
    },
    transformIndexHtml: {
      order: 'post',
      // It holds for what comes after it.
      handler: (html) =>
        html.replace(
          '<title>',
          `<meta http-equiv="Content-Security-Policy" content="${policyOf(html, settings)}" />\n    $&`,
        ),
    },
  };
}
