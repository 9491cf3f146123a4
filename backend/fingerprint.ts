/** Tells replies apart. The browser's own digests come from another thread, and tests wait for promises only. */
export function fingerprint(body: Uint8Array): ArrayBuffer {
  let [a, b] = [1, 2];
  for (const byte of body) {
    a = Math.imul(a ^ byte, 0x01000193);
    b = Math.imul(b + byte, 0x85ebca6b) ^ (b >>> 15);
  }
  return new Int32Array([a, b]).buffer;
}
