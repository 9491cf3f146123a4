import { generateKeyPairSync, randomBytes, sign } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const file = new URL('../node_modules/.ravelo-certificate.pem', import.meta.url);
const DAY_MS = 86_400_000;

/** One element of a certificate: its kind, and its bytes or the elements in it. */
function element(kind, ...content) {
  const body = Buffer.concat(content);
  const { length } = body;
  const bytes = length > 0xff ? [length >> 8, length & 0xff] : [length];
  const size = length > 0x7f ? [0x80 + bytes.length, ...bytes] : bytes;
  return Buffer.concat([Buffer.from([kind, ...size]), body]);
}

const list = (...content) => element(0x30, ...content);
const identifier = (hex) => element(0x06, Buffer.from(hex, 'hex'));
const day = (fromNow) => {
  const time = new Date(Date.now() + fromNow * DAY_MS).toISOString().replace(/[-:T]|\..*/g, '');
  return element(0x17, Buffer.from(`${time.slice(2)}Z`));
};
const pem = (label, bytes) => `-----BEGIN ${label}-----\n${bytes.toString('base64')}\n-----END ${label}-----\n`;

function make() {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const ecdsaWithSha256 = list(identifier('2a8648ce3d040302'));
  const commonName = list(identifier('550403'), element(0x0c, Buffer.from('Ravelo')));
  const name = list(element(0x31, commonName));
  const serial = element(0x02, Buffer.from([1]), randomBytes(8));
  const validity = list(day(-1), day(3650));
  const key = publicKey.export({ type: 'spki', format: 'der' });
  const content = list(serial, ecdsaWithSha256, name, validity, name, key);
  const signature = element(0x03, Buffer.from([0]), sign('sha256', content, privateKey));
  return (
    privateKey.export({ type: 'pkcs8', format: 'pem' }) + pem('CERTIFICATE', list(content, ecdsaWithSha256, signature))
  );
}

/**
 * The certificate, with its key, of a server that other devices reach. Nobody has vouched for it, so they ask once
 * whether to go on. It never leaves this machine.
 */
export function ownCertificate() {
  if (!existsSync(file)) writeFileSync(file, make(), { mode: 0o600 });
  const both = readFileSync(file, 'utf8');
  return { key: both, cert: both };
}
