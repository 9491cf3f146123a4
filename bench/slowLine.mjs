import { readFileSync } from 'node:fs';
import { createServer, request } from 'node:http';
import { gzipSync } from 'node:zlib';

const BYTES_PER_MBIT = 125_000;
/** For so long nothing more may come, nor be on its way. */
const QUIET_MS = 1_500;

/** The stand-in draws its pictures, and a page reads a drawing in its own time, unlike a photograph. */
const PHOTO = ['image/png', readFileSync('public/icon.png')];

/** Stands before a server as a phone meets it: far away, at the end of one slow line, and with compressed texts. */
export async function slowLine(origin, { mbits = 4, latency = 100 } = {}) {
  const traffic = { requests: 0, bytes: 0, underWay: 0 };
  let freeAt = 0;
  /** When the last of these bytes is through, after all that was sent before. */
  const sent = (bytes) => {
    freeAt = Math.max(freeAt, performance.now()) + (bytes / BYTES_PER_MBIT / mbits) * 1_000;
    return new Promise((resolve) => setTimeout(resolve, freeAt - performance.now() + latency));
  };
  const server = createServer((asked, response) => {
    const { url, method } = asked;
    traffic.underWay++;
    response.on('close', () => traffic.underWay--);
    const headers = { ...asked.headers, 'accept-encoding': 'identity' };
    const passedOn = request(new URL(url, origin), { method, headers }, async (answer) => {
      const { 'content-type': given = '', 'cache-control': keeping = '', etag } = answer.headers;
      const came = Buffer.concat(await answer.toArray());
      const [type, body] = given.startsWith('image/svg') ? PHOTO : [given, came];
      const isText = /javascript|css|html|json/.test(type);
      const packed = isText ? gzipSync(body) : body;
      traffic.requests++;
      traffic.bytes += packed.length;
      await sent(packed.length);
      // Without its word on keeping replies, a browser would ask for small ones by their marks as well.
      const encoding = isText ? { 'content-encoding': 'gzip' } : {};
      const headers = { 'content-type': type, 'cache-control': keeping, 'content-length': packed.length, ...encoding };
      if (etag) headers.etag = etag;
      response.writeHead(answer.statusCode, headers);
      response.end(packed);
    });
    // The page has gone.
    passedOn.on('error', () => response.destroy());
    asked.pipe(passedOn);
  });
  await new Promise((resolve) => server.listen(0, resolve));
  return { origin: `http://localhost:${server.address().port}/`, traffic, close: () => server.close() };
}

/** Waits until all has come that a page asks for over this line. */
export async function settled(page, { traffic }) {
  let { requests } = traffic;
  for (let since = Date.now(); Date.now() - since < QUIET_MS; await page.waitForTimeout(100)) {
    if (traffic.underWay === 0 && traffic.requests === requests) continue;
    ({ requests } = traffic);
    since = Date.now();
  }
}
