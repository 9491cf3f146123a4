import { execSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { findChromium } from './chromium.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));
process.chdir(root);

/** Runs a command in the project's folder, with its output on the screen; ends this process when it fails. */
export function run(command, env = {}) {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env: { ...process.env, ...env } });
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages that the lock file names, when they are not there already. */
export function installPackages() {
  const mark = 'node_modules/.ravelo-lock';
  const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Paketler kuruluyor …');
  run('npm ci --no-audit --no-fund --loglevel error');
  writeFileSync(mark, wanted);
}

const succeeds = (command) => {
  try {
    execSync(command, { stdio: 'inherit' });
    return true;
  } catch {
    return false;
  }
};

/** Finds a Chromium for the screen tests, or installs one in the way that works on this machine. */
export async function installChromium() {
  const { chromium } = await import('playwright');
  const there = () => findChromium() ?? (existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined);
  if (there()) return there();
  console.log('Chromium kuruluyor …');
  const isRoot = process.getuid?.() === 0;
  const apt = 'DEBIAN_FRONTEND=noninteractive apt-get install -y chromium';
  if (existsSync('/etc/debian_version') && isRoot && (succeeds(apt) || succeeds(`apt-get update && ${apt}`)))
    return there();
  if (succeeds('npx playwright install chromium')) return there();
  console.error('The screen tests need Chromium. Install it, or name one in the setting CHROMIUM, and run them again.');
  process.exit(1);
}
