interface Modules {
  getModuleInfo(id: string): { importedIds: readonly string[] } | null;
}

/** Where most people who have to wait for the start begin, and end up. */
const BEGINNINGS = ['src/app/startApp.tsx', 'src/features/auth/presentation/LoginScreen.tsx'];

let modules: Set<string> | undefined;

function reachable(all: Modules): Set<string> {
  const found = new Set(BEGINNINGS.map((file) => `${import.meta.dirname.replace(/scripts$/, '')}${file}`));
  for (const id of found) for (const imported of all.getModuleInfo(id)?.importedIds ?? []) found.add(imported);
  return found;
}

function startChunk(id: string, all: Modules): string | null {
  modules ??= reachable(all);
  return modules.has(id) ? 'start' : null;
}

/**
 * One file with all that the start needs. The bundler would make some fifty of what screens share, and on a slow phone
 * each costs more to fetch and begin than to read.
 */
export const startChunks = [
  // The very first script needs this one, and must not bring the rest with it: see src/main.tsx.
  { name: 'preload', test: /vite\/preload-helper/, priority: 1 },
  { name: startChunk, debugName: 'start' },
];
