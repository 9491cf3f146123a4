import { readFileSync } from 'node:fs';
import { preview } from 'vite';
import { lookForNewVersion, newVersionWaits, uploadHalf } from './release.mjs';
import { openSafari } from './safari.mjs';
import { startClock, testStart } from './testClock.mjs';

const WRITE_MS = 800;
const NOTE = 'Not (isteğe bağlı, yalnız siz görürsünüz)';

/** Runs in the page, before the app. */
function prepare() {
  // Phones have learnt these since iOS 17.0 and Chrome 119.
  const later = [
    [Map, 'groupBy'],
    [Object, 'groupBy'],
    [Promise, 'withResolvers'],
    [AbortSignal, 'any'],
    [URL, 'canParse'],
    [URL, 'parse'],
    [Element.prototype, 'checkVisibility'],
    [globalThis, 'ContentVisibilityAutoStateChangeEvent'],
  ];
  for (const [owner, name] of later) delete owner[name];

  const tell = (error) => fetch(`/error?${encodeURIComponent(`${error}\n${error?.stack}`)}`, { keepalive: true });
  // Without one, it is a remark of the browser's own.
  addEventListener('error', ({ error }) => error && tell(error));
  addEventListener('unhandledrejection', ({ reason }) => tell(reason));
}

// These run there, too.
const isInstalled = () => navigator.serviceWorker.controller !== null;
function bringIntoView(text) {
  const button = [...document.querySelectorAll('button')].find(({ textContent }) => textContent === text);
  button?.scrollIntoView();
  return button !== undefined;
}
const isEntered = (text) => [...document.querySelectorAll('input')].some(({ value }) => value === text);

/** A host that takes its time over what it is to write, and hears what goes wrong in the page. */
const slowHost = (errors) => ({
  name: 'ravelo-slow-host',
  enforce: 'pre',
  configurePreviewServer({ middlewares }) {
    middlewares.use('/api/', ({ method }, _, next) => (method === 'GET' ? next() : setTimeout(next, WRITE_MS)));
    middlewares.use('/error', ({ url }, response) => {
      errors.add(decodeURIComponent(url.slice(2)));
      response.end();
    });
    middlewares.use('/prepare.js', (_, response) => {
      response.setHeader('Content-Type', 'text/javascript');
      response.end(`(${startClock})(${testStart()});(${prepare})()`);
    });
    middlewares.use(({ url, headers }, response, next) => {
      if (url !== '/index.html' && !headers.accept?.startsWith('text/html')) return next();
      response.setHeader('Content-Type', 'text/html');
      response.end(readFileSync('dist/index.html', 'utf8').replace('<title>', '<script src="/prepare.js"></script>$&'));
    });
  },
});

async function signIn({ open, until, tap, enter }) {
  await open('/');
  await tap('Hesap');
  await tap('İşletme girişi');
  await enter('E-posta veya Telefon', 'kemal@aydinoto.example');
  await enter('Şifre', 'ravelo123');
  await tap('Giriş Yap');
  await tap('Yukarıdaki metinleri okudum ve kabul ediyorum.');
  await tap('Kabul Et ve Devam Et');
  await until(isInstalled);
}

async function takeCarIn({ open, tap, enter }) {
  await open('/intake');
  await enter('Plaka *', '06 SAF 17');
  await enter('Telefon', '0532 111 22 33');
  await tap('KVKK bilgilendirme onayı alındı');
  await tap('Kaydet ve iş emri aç');
  await tap('Diğer işlemler');
}

async function sendMessage({ tap, takeOpened }) {
  await tap('Müşteriye Bildir');
  await tap('WhatsApp ile Gönder');
  const address = await takeOpened();
  if (!/\/905321112233\?text=.*06%20SAF%2017/.test(address)) throw new Error(`It went to ${address}`);
}

const longDate = (time) => new Date(time).toLocaleDateString('tr', { dateStyle: 'long' });

async function openLongCalendar({ open, until, tap, see }) {
  await open('/reports');
  // What stands above it is drawn as it comes near, and would push it away from under the tap.
  await until(bringIntoView, 'Tüm zamanlar');
  await tap('Tüm zamanlar');
  await see(longDate(testStart()));
}

async function takeNewVersion({ open, until, run, enter }) {
  uploadHalf().uploadRest();
  await run(lookForNewVersion);
  await until(newVersionWaits);
  await open('/settings/closures');
  await enter(NOTE, 'Sayım');
  if (await run(newVersionWaits)) throw new Error('It still waits');
}

async function chooseDay({ tap, scrollTo }) {
  const date = new Date(testStart());
  date.setMonth(date.getMonth() + 2, 15);
  const day = longDate(date);
  await tap('Tarih seç');
  await scrollTo(day);
  await tap(day);
  await tap('Seç');
}

async function goBack({ back, tap, until }) {
  await back();
  await tap('Vazgeç');
  await until(isEntered, 'Sayım');
}

const STEPS = {
  'sign in': signIn,
  'take a car in': takeCarIn,
  'send its owner a message': sendMessage,
  'see today in a calendar of years': openLongCalendar,
  'take a new version at the next start': takeNewVersion,
  'choose a day two months ahead': chooseDay,
  'go back without losing a form': goBack,
};

/** Gives all that went wrong. */
export async function smokeInSafari() {
  const errors = new Set();
  const server = await preview({ plugins: [slowHost(errors)], preview: { port: 0 }, logLevel: 'error' });
  const safari = await openSafari(server.resolvedUrls.local[0]);
  for (const [wish, take] of Object.entries(STEPS)) {
    try {
      await take(safari);
    } catch ({ message }) {
      errors.add(`Nobody could ${wish}. ${message}`);
      break;
    }
  }
  safari.close();
  await server.close();
  return [...errors];
}
