import { enterWorkshop, workshopHeaders } from './enterWorkshop.mjs';
import { quiet } from './quiet.mjs';

/** Reloads in a minute, and in an hour. */
const MINUTE = 2;
const HOUR = 120;
/** How many times faster the hour passes. */
const HASTE = 100;
/** So many that the hour ends with the board that it began with. */
const STAGES = ['received', 'inspection', 'waiting_parts', 'in_progress', 'ready'];

/** Runs in the page, once: whatever else is run there leaves code behind, which would be measured as well. */
function hasten(times) {
  const { setInterval } = window;
  window.setInterval = (run, ms, ...rest) => setInterval(run, ms / times, ...rest);
  const start = Temporal.Now.instant();
  const from = performance.now();
  Temporal.Now.instant = () => start.add({ milliseconds: Math.round((performance.now() - from) * times) });
}

/** The app brings all its code to the phone after its first start. */
async function installed(page) {
  await page.evaluate(() => navigator.serviceWorker.ready);
  await quiet(page);
}

/** Machine code that the engine makes of what runs often, and what the browser and its tools note for themselves. */
const NOT_OF_APP = ['code', 'native', 'synthetic'];

/** The bytes of all that the app still holds on to. */
async function heldBytes(devTools) {
  const chunks = [];
  const take = ({ chunk }) => chunks.push(chunk);
  devTools.on('HeapProfiler.addHeapSnapshotChunk', take);
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  devTools.off('HeapProfiler.addHeapSnapshotChunk', take);
  const { snapshot, nodes } = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length) {
    if (!NOT_OF_APP.includes(types[type][nodes[at + type]])) bytes += nodes[at + size];
  }
  return bytes;
}

const mb = (bytes) => `${(bytes / 1e6).toFixed(3)} MB`;

async function memory(devTools) {
  const held = await heldBytes(devTools);
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const { nodes } = await devTools.send('Memory.getDOMCounters');
  return `${mb(held)} held by the app, ${nodes} nodes; ${mb(usedSize)} with compiled code`;
}

/** The board on the wall for an hour; every other minute a vehicle moves on. */
export async function board({ origin, open, say }) {
  const { page, devTools } = await open(undefined, { slowdown: 1 });
  await enterWorkshop(page, origin);
  await installed(page);
  await page.evaluate(hasten, HASTE);
  await page.getByRole('button', { name: 'Ayarlar' }).tap();
  await page.getByRole('button', { name: 'Atölye panosu' }).tap();
  await page.getByRole('button', { name: 'Tam ekran', exact: true }).tap();

  const { request } = page.context();
  const headers = await workshopHeaders(request, origin);
  const { data: orders } = await (await request.get(`${origin}api/service-orders`, { headers })).json();
  const { id } = orders.find(({ status }) => status === 'received');

  let unchanged = 0;
  const reload = async (turn) => {
    if (turn % 4 === 0) {
      const data = { status: STAGES[(turn / 4) % STAGES.length] };
      await request.put(`${origin}api/service-orders/${id}/status`, { headers, data });
    }
    const reply = await page.waitForResponse((response) => response.url().includes('/workshop-board'));
    if (reply.status() === 304) unchanged++;
  };
  for (let turn = 1; turn <= MINUTE; turn++) await reload(turn);
  const first = await memory(devTools);
  for (let turn = MINUTE + 1; turn <= HOUR; turn++) await reload(turn);
  const last = await memory(devTools);
  say('board on the wall: memory after a minute', first);
  say('board on the wall: memory after an hour', last);
  say(`board on the wall: of ${HOUR} reloads without a body`, unchanged);
}
