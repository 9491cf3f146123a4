import { readdirSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright';
import { preview } from 'vite';
import { findChromium } from './chromium.mjs';
import { hasGone, lookForNewVersion, newVersionWaits, uploadHalf } from './release.mjs';
import { hasSafari } from './safari.mjs';
import { smokeInSafari } from './smokeInSafari.mjs';
import { startClock, testStart } from './testClock.mjs';

// Opens the built app as a newcomer would, signs in as the demo workshop's owner, and then does without a connection.
startClock(testStart());
const server = await preview({ preview: { port: 0 }, logLevel: 'error' });
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
});
const context = await browser.newContext({ viewport: { width: 360, height: 740 } });
await context.addInitScript(startClock, testStart());
await context.addInitScript(() => {
  const tell = ({ violatedDirective, blockedURI }) =>
    console.error(`Against the policy: ${violatedDirective} ${blockedURI}`);
  addEventListener('securitypolicyviolation', tell);
});
const page = await context.newPage();
page.setDefaultTimeout(20_000);

const errors = [];
page.on('pageerror', (error) => errors.push(error.stack));
page.on('console', (message) => {
  // A first start asks who is signed in and is told "nobody"; later the server is out of reach. The browser reports
  // both.
  const isExpected =
    /\/(api\/.*|up|icon.*|manifest.*)$/.test(message.location().url) && /401|DISCONNECTED/.test(message.text());
  if (message.type() === 'error' && !isExpected) errors.push(message.text());
});

function endOn(errors, engine) {
  if (errors.length === 0) return;
  console.error(`The built app does not do as it should in ${engine}:\n${errors.join('\n')}`);
  process.exit(1);
}

const button = (name) => page.getByRole('button', { name, exact: true });
const press = (name) => button(name).click();

async function signIn() {
  await press('Hesap');
  await press('İşletme girişi');
  await page.getByLabel('E-posta veya Telefon').fill('kemal@aydinoto.example');
  await page.getByLabel('Şifre', { exact: true }).fill('ravelo123');
  await press('Giriş Yap');
  await page.getByRole('checkbox').click();
  await press('Kabul Et ve Devam Et');
  await page.waitForURL('**/dashboard');
}

/** Asks the page until the answer is yes, for a minute at most. */
async function until(question, detail) {
  for (let asked = 0; asked < 600; asked++) {
    if (await page.evaluate(question, detail)) return;
    await page.waitForTimeout(100);
  }
  throw new Error(`This never came true: ${question}`);
}

/** The readers' files come last. */
const readerFiles = readdirSync('dist/assets').filter((file) => /\.(onnx|wasm)$/.test(file));
const isInstalled = async (count) => (await (await caches.open('text-reader')).keys()).length === count;
/** Whether it was installed or not. */
const hasLooked = async () => (await navigator.serviceWorker.getRegistration()).installing === null;

/** In a window of its own, whose console nobody listens to: a script that came from outside is to be refused. */
async function checkPolicy() {
  const other = await context.newPage();
  await other.goto(new URL('/referrals', page.url()).href);
  // The page itself runs WebAssembly to draw it.
  await other.getByRole('img', { name: 'davet karekodu' }).waitFor();
  const runs = await other.evaluate(() => {
    const script = document.createElement('script');
    script.textContent = 'globalThis.isForeign = true';
    document.body.append(script);
    return 'isForeign' in globalThis;
  });
  await other.close();
  if (runs) throw new Error("The page runs scripts that are not the app's");
}

/** A line that breaks may lose the styles alone: nobody sees the app without them. */
async function checkLostStyles() {
  const other = await context.newPage();
  await other.route('**/*.css', (route) => route.abort());
  await other.goto(server.resolvedUrls.local[0]);
  await other.getByText('Yeniden dene').waitFor();
  await other.close();
}

/** Where both weigh the same, the styles of a page have to win against those that every page shares. */
async function checkOrderOfStyles() {
  const [first] = await page.locator('[rel="stylesheet"]').evaluateAll((links) => links.map(({ href }) => href));
  if (!first.includes('/start-')) throw new Error(`The styles of the start come after ${first}`);
}

/** Whatever else the host has stays in sight. */
async function checkNeighbour() {
  writeFileSync('dist/neighbour.html', 'Another page of the host');
  const other = await context.newPage();
  await other.goto(new URL('/neighbour.html', page.url()).href);
  await other.getByText('Another page of the host').waitFor();
  await other.close();
}

async function readPlate() {
  const plate = await context.newPage();
  await plate.setContent('<p style="font: bold 90px sans-serif">34 ABC 123</p>');
  const chooser = page.waitForEvent('filechooser');
  await press('Galeriden');
  await (await chooser).setFiles({ name: 'plaka.png', mimeType: 'image/png', buffer: await plate.screenshot() });
  // It takes as long as it takes: the reader says when it has given up.
  await page.getByRole('progressbar').first().waitFor({ state: 'detached', timeout: 0 });
  await press('Bu plakayı kullan');
}

try {
  await checkLostStyles();
  await page.goto(server.resolvedUrls.local[0]);
  await signIn();
  await checkOrderOfStyles();
  await until(isInstalled, readerFiles.length);
  await checkPolicy();
  await checkNeighbour();

  // Only a connection can tell whether the last session still counts: the sign-in page stands until there is one.
  await context.setOffline(true);
  await page.reload();
  await button('Giriş Yap').waitFor();
  if (!(await page.evaluate(() => crossOriginIsolated))) throw new Error('The readers have to do with one core');
  await context.setOffline(false);
  await press('Araçlar');

  const { former, uploadRest } = uploadHalf();
  await page.evaluate(lookForNewVersion);
  await until(hasLooked);
  await page.reload();

  const search = page.getByPlaceholder('Plaka, marka veya model ara');
  await search.fill('34 ABC');
  uploadRest();
  await page.evaluate(lookForNewVersion);
  await until(newVersionWaits);
  if ((await search.inputValue()) !== '34 ABC') throw new Error('A new version took away what was typed');
  await page.reload();
  await button('İş Emirleri').waitFor();
  if (await page.evaluate(newVersionWaits)) throw new Error('The new version was not taken at the next start');
  // On the phone, nothing is left of the version before.
  await until(hasGone, former);

  await context.setOffline(true);
  for (const [tab, path] of Object.entries({
    'İş Emirleri': 'orders',
    Araçlar: 'vehicles',
    Raporlar: 'reports',
    Ayarlar: 'settings',
  })) {
    await press(tab);
    await page.waitForURL(`**/${path}`);
  }
  await press('Ana Sayfa');
  await press('Yeni İş Emri');
  await readPlate();
} catch (error) {
  errors.push(`${error.message}\nat ${page.url()}`);
}
await browser.close();
await server.close();
endOn(errors, 'Chromium');
console.log('The built app opens, its owner reaches the dashboard, and all of it is there without a connection.');

if (hasSafari()) {
  endOn(await smokeInSafari(), "Safari's engine");
  console.log("In Safari's engine, a car is taken in, its owner gets a message, and a new version comes.");
} else {
  console.log("Safari's engine was left out: WebKitWebDriver and Xvfb are not installed.");
}
