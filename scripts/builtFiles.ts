import type { Plugin } from 'vite';

interface Modules {
  getModuleInfo(id: string): { importedIds: readonly string[] } | null;
}

const ROUTES = /([^/]+)\/routes\.tsx?$/;
const SCREEN = /import\('\.(\/presentation\/[^']+)'\)/g;
const ALL = '?screens';

/** What each feature's file begins with. */
const features = new Map<string, string>();

/** What the addresses of the app's pages begin with, such as "orders". */
export const beginnings = new Set<string>();

/**
 * Makes one file of all pages of a feature. The bundler would make one of each, and hundreds of what they share: on a
 * slow line those take longer than what is in them.
 */
export const featureFiles: Plugin = {
  name: 'ravelo-features',
  apply: 'build',
  enforce: 'pre',
  resolveId: (id) => (id.endsWith(ALL) ? id : undefined),
  load: (id) => features.get(id),
  transform(code, id) {
    if (!ROUTES.test(id)) return undefined;
    for (const [, word = ''] of code.matchAll(/'\/([\w-]+)/g)) beginnings.add(word);
    const folder = id.replace(/\/routes\.tsx?$/, '');
    const feature = id.replace(ROUTES, `$1/$1${ALL}`);
    const screens = new Set(
      Array.from(code.matchAll(SCREEN), ([, file]) => `export * from ${JSON.stringify(folder + file)};`),
    );
    if (screens.size === 0) return undefined;
    features.set(feature, [...screens].join('\n'));
    return `${code.replace(SCREEN, 'screensOfFeature()')}\nconst screensOfFeature = () => import(${JSON.stringify(feature)});`;
  },
};

const FROM_THE_START = /\/(start|react|app|preload|rolldown-runtime)-[^/]+$/;

/** For Vite: what has to be there before a file that is fetched later. */
export const notFromTheStart = (_: string, files: readonly string[]) =>
  files.filter((file) => !FROM_THE_START.test(file));

/**
 * The browser fetches these beside the first script, which asks for them only after it has looked for a new version.
 */
export const startPreload: Plugin = {
  name: 'ravelo-start-preload',
  apply: 'build',
  transformIndexHtml(_, { bundle = {} }) {
    const files = Object.keys(bundle).filter((file) => FROM_THE_START.test(file));
    return files.map((file) => {
      const how = file.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' };
      return { tag: 'link', attrs: { ...how, href: `/${file}`, crossorigin: '' }, injectTo: 'head' };
    });
  },
};

const source = (file: string) => import.meta.dirname.replace(/scripts$/, file);

/** What `src/main.tsx` gets from `src/app`. */
const BEGINNINGS = ['src/app/startApp.tsx', 'src/app/router/routes.tsx'].map(source);

/** What the app goes on with once its first page stands. */
const ROOT = ['src/app/RootServices.tsx', 'src/app/installApp.ts'].map(source);

/** What either side begins with: the frame of its tabs, the first of them, and where owners sign in. */
const HOMES = {
  business: ['shell/presentation/BusinessShell.tsx', `dashboard/dashboard${ALL}`],
  customer: ['shell/presentation/CustomerShell.tsx', `discover/discover${ALL}`, `auth/auth${ALL}`],
};

/** All that is loaded together with these files. */
function reachable(all: Modules, beginnings: readonly string[]): Set<string> {
  const found = new Set(beginnings);
  for (const id of found) for (const imported of all.getModuleInfo(id)?.importedIds ?? []) found.add(imported);
  return found;
}

function sort(all: Modules) {
  const ofCustomers = (id: string) => id.includes('/customer_app/');
  const ids = [...features.keys()];
  return {
    start: reachable(all, BEGINNINGS),
    root: reachable(all, ROOT),
    businessHome: reachable(
      all,
      HOMES.business.map((file) => source(`src/features/${file}`)),
    ),
    customerHome: reachable(
      all,
      HOMES.customer.map((file) => source(`src/features/customer_app/${file}`)),
    ),
    customer: reachable(all, ids.filter(ofCustomers)),
    business: reachable(
      all,
      ids.filter((id) => !ofCustomers(id)),
    ),
  };
}

let sorted: ReturnType<typeof sort> | undefined;

const isOf = (part: keyof ReturnType<typeof sort>, id: string, all: Modules) => {
  sorted ??= sort(all);
  return sorted[part].has(id);
};

type Choose = (id: string, all: Modules) => boolean;

const group = (name: string, isIn: Choose) => ({
  name: (id: string, all: Modules) => (isIn(id, all) ? name : null),
  debugName: name,
});

/** Anything else is read by the browser itself, or large and seldom needed. */
const OWN = /\/src\/|icon:|base-ui|floating-ui|tanstack/;

/** One file each of what the start needs, what either side begins with, and what its other pages share. */
export const sharedFiles = [
  // The very first script needs these, and must not bring the rest with them: see src/main.tsx.
  { name: 'preload', test: /vite\/preload-helper|platform\/secureStore|utils\/errors/, priority: 1 },
  // No release changes it, so that phones keep it.
  { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\//, priority: 1 },
  // The pages name the files of all features, and so are another file in each version.
  group('start', (id, all) => isOf('start', id, all) && !ROUTES.test(id)),
  group('root', (id, all) => isOf('root', id, all)),
  { ...group('home', (id, all) => isOf('customerHome', id, all) && isOf('businessHome', id, all)), test: OWN },
  { ...group('customerHome', (id, all) => isOf('customerHome', id, all)), test: OWN, minShareCount: 2 },
  { ...group('businessHome', (id, all) => isOf('businessHome', id, all)), test: OWN, minShareCount: 2 },
  { ...group('shared', (id, all) => isOf('customer', id, all) && isOf('business', id, all)), test: OWN },
  { ...group('customer', (id, all) => isOf('customer', id, all)), test: OWN, minShareCount: 2 },
  { ...group('business', (id, all) => isOf('business', id, all)), test: OWN, minShareCount: 2 },
];
