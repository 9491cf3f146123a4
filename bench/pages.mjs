import { enterWorkshop, workshopHeaders } from './enterWorkshop.mjs';
import { median, ms } from './figures.mjs';
import { quiet } from './quiet.mjs';

const MANY = 5_000;

/** Orders that are not closed: a workshop that never says that a vehicle was fetched has them within weeks. */
const OPEN = 1_500;

/** No two records share a time: what is read for the first time is new. */
const later = (value, seconds) => {
  const isTime = typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value);
  return isTime ? new Date(Date.parse(value) + seconds * 1_000).toISOString() : value;
};

/** The replies of a large workshop, or of a whole country, made of those of the stand-in backend. */
async function largeReplies({ request }, origin, names) {
  const headers = await workshopHeaders(request, origin);
  const replies = {};
  for (const name of names) {
    const { data } = await (await request.get(`${origin}api/${name}`, { headers })).json();
    const records = Array.from({ length: MANY }, (_, i) => {
      const record = Object.entries(data[i % data.length]).map(([field, value]) => [field, later(value, i)]);
      const order = { vehicle_id: MANY - i, ...(i >= OPEN && { status: 'delivered' }) };
      const own = { id: i + 1, slug: `dukkan-${i}`, ...(name === 'service-orders' && order) };
      // The stand-in draws its pictures, and a page reads a drawing in its own time, unlike a photograph.
      const photo = `${origin}icon.png?${i}`;
      const cover = data[i % data.length].cover_photo && { cover_photo: { url: photo, thumb: photo } };
      return { ...Object.fromEntries(record), ...own, ...cover };
    });
    replies[`/api/${name}`] = JSON.stringify({ data: records });
  }
  return replies;
}

/**
 * Runs in the page: puts the large replies in the place of the small ones that come. Sent over the network, each would
 * hold up the page for another 0.2 s, in which the browser copies it for this program.
 */
function enlarge(texts) {
  const replies = Object.fromEntries(Object.entries(texts).map(([path, text]) => [path, new Blob([text])]));
  const { get } = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'response');
  Object.defineProperty(XMLHttpRequest.prototype, 'response', {
    get() {
      const body = this.readyState === 4 && replies[new URL(this.responseURL).pathname];
      return body || get.call(this);
    },
  });
}

/**
 * Runs in the page: notes the frames that take 50 ms and more, when the first row of a list appears, and how long each
 * keystroke and tap keeps the page busy.
 */
function watch() {
  window.measured = { rows: 'none', since: 0, frames: [], reactions: [] };
  // To time them all, each would have to be drawn, which keeps a slow page from its work.
  const frames = new PerformanceObserver((list) => {
    // The browser tells of a frame a while after it.
    const news = list.getEntries().filter(({ startTime }) => startTime >= window.measured.since);
    window.measured.frames.push(...news.map(({ duration }) => duration));
  });
  frames.observe({ type: 'long-animation-frame' });
  const look = () => {
    if (window.measured.opened || !document.querySelector(window.measured.rows)) return;
    window.measured.opened = performance.now();
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true });
  const react = () => {
    const begun = performance.now();
    requestAnimationFrame(() => setTimeout(() => window.measured.reactions.push(performance.now() - begun)));
  };
  addEventListener('input', react, true);
  addEventListener('click', react, true);
}

async function scroll() {
  let body = document.querySelector(window.measured.rows);
  while (!/auto|scroll/.test(getComputedStyle(body).overflowY)) body = body.parentElement;
  const frames = [];
  for (let step = 0, last = performance.now(); step < 120; step++) {
    body.scrollTop += 90;
    await new Promise(requestAnimationFrame);
    const now = performance.now();
    frames.push(now - last);
    last = now;
  }
  return frames;
}

/** From then on the app fetches the code of its other pages, which is no part of opening a list either. */
const STARTED_MS = 5_000;
const loaded = async (page) => {
  await page.waitForTimeout(STARTED_MS);
  await quiet(page);
};

/** Long enough for all that a page asks for. */
const SETTLE_MS = 3_000;
/** Between one keystroke or tap and the next. */
const PAUSE_MS = 250;

const LISTS = [
  { name: 'vehicles', label: 'Araçlar', way: ['Araçlar'], search: 'Plaka, marka veya model ara' },
  { name: 'service-orders', where: ' on the dashboard', label: 'Aktif Araçlar', way: ['Ana Sayfa'] },
  {
    name: 'service-orders',
    label: 'İş emirleri',
    way: ['Ayarlar', 'İş Emirleri'],
    // Ends with all of them, to scroll through.
    filters: ['Tümü', 'İşlemde', 'Teslim Edildi', 'Tümü'],
  },
  { name: 'customers', label: 'Müşteriler', way: ['Ayarlar', 'Müşteriler'], search: 'Ad soyad veya telefon ara' },
];

/** What a vehicle owner opens from the first page, without an account. */
const DIRECTORY = {
  name: 'public/businesses',
  label: 'Dükkânlar',
  way: ['Usta bul'],
  filters: ['Şu an açık', 'Acil hizmet', 'Şu an açık', 'Acil hizmet'],
};

/** The lists of a large workshop, and that of all workshops, in the app itself. */
export async function pages({ origin, open, say }) {
  // After its first start the app brings its 30 MB to the phone, once. That is no part of opening a list.
  const openApp = async () => {
    const { page } = await open(undefined, { serviceWorkers: 'block' });
    await page.addInitScript(watch);
    return page;
  };
  const staff = await openApp();
  await enterWorkshop(staff, origin);
  const names = new Set(LISTS.map(({ name }) => name));
  await staff.evaluate(enlarge, await largeReplies(staff.context(), origin, names));
  await loaded(staff);
  for (const list of LISTS) await measureList(staff, list, say);

  const owner = await openApp();
  await owner.goto(origin);
  await owner.getByRole('heading', { name: 'Usta bul' }).waitFor();
  await owner.evaluate(enlarge, await largeReplies(owner.context(), origin, [DIRECTORY.name]));
  await loaded(owner);
  await measureList(owner, DIRECTORY, say);
}

async function measureList(page, { name, where = '', label, way, search, filters }, say) {
  const what = `5,000 ${name}${where}`;
  const press = (name) => page.getByRole('button', { name }).first().tap();
  const measured = () => page.evaluate(() => window.measured);
  const reaction = async (act) => {
    await page.evaluate(() => {
      window.measured.reactions = [];
    });
    await act();
    await page.waitForTimeout(PAUSE_MS);
    return ms(median((await measured()).reactions));
  };
  for (const step of way.slice(0, -1)) await press(step);
  await page.waitForTimeout(SETTLE_MS);
  // To look for it takes the page longer than the tap itself.
  const last = page.getByRole('button', { name: way.at(-1) }).first();
  await last.scrollIntoViewIfNeeded();
  const { x, y, width, height } = await last.boundingBox();
  await page.waitForTimeout(PAUSE_MS);
  await page.evaluate((rows) => {
    window.measured = { rows, since: performance.now(), frames: [], reactions: [] };
    // The browser notes only the first few hundred replies.
    performance.clearResourceTimings();
  }, `ul[aria-label="${label}"] > li`);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  // Asked whether it has opened, the page would have to answer in each of its frames.
  await page.waitForTimeout(SETTLE_MS);
  const opened = await page.evaluate((path) => {
    const isList = ({ name }) => new URL(name).pathname === `/api/${path}`;
    const reply = performance.getEntriesByType('resource').findLast(isList);
    // The page before may have asked for it.
    return reply && window.measured.opened - reply.responseEnd;
  }, name);
  if (opened) say(`${what}: from the reply to the page`, ms(opened));
  const slowest = Math.max(0, ...(await measured()).frames);
  say(`${what}: slowest frame while it opens`, slowest ? ms(slowest) : 'below 50 ms');
  if (filters) {
    const tapAll = async () => {
      for (const filter of filters) {
        await press(filter);
        await page.waitForTimeout(PAUSE_MS);
      }
    };
    say(`${what}: a tap on a filter`, await reaction(tapAll));
  }
  const frames = await page.evaluate(scroll);
  say(`${what}: median and slowest frame of scrolling`, `${ms(median(frames))}, ${ms(Math.max(...frames))}`);
  if (search) {
    const type = () => page.getByPlaceholder(search).pressSequentially('ay 53', { delay: PAUSE_MS });
    say(`${what}: a keystroke in the search`, await reaction(type));
  }
}
