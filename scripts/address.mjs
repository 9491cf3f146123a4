import { ownCertificate } from './certificate.mjs';

const { HOST: host, PORT } = process.env;

/**
 * Where to serve the app. For other devices that is HTTPS: a plain connection has neither camera nor `crypto.subtle`.
 */
export const address = (usualPort) => ({
  port: Number(PORT) || usualPort,
  host,
  https: host ? ownCertificate() : undefined,
});
