/*
 * Seals or unseals a whole file in memory with AES-GCM, and answers with a Blob of the same type.
 */
import { answerWith } from './background';

export interface SealTask {
  readonly way: 'seal' | 'unseal';
  readonly file: Blob;
  readonly key: CryptoKey;
}

const IV_BYTES = 12;

answerWith(async ({ way, file, key }: SealTask) => {
  const content = await file.arrayBuffer();
  if (way === 'seal') {
    const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
    // The IV goes in front of the sealed content, as unsealing has to cut the same 12 bytes off
    // again. Each sealing draws a new one, which AES-GCM needs under one key.
    return new Blob([iv, await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, content)], { type: file.type });
  }
  const [iv, data] = [content.slice(0, IV_BYTES), content.slice(IV_BYTES)];
  return new Blob([await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, data)], { type: file.type });
});
