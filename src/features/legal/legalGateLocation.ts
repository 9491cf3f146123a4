import { type AppLocation, parseLocation } from '~/core/router/AppLocation';

/** The gate's own address, which remembers where the member was going. */
export function legalGateLocation(target: string): string {
  return `/legal?${new URLSearchParams({ from: target })}`;
}

const NO_TARGETS = ['', '/legal', '/splash', '/login'];
/** Browsers read "\" as "/" and skip control characters, which would make "/\evil.example" another host. */
const OTHER_HOST = /^\/\/|[\\\p{Cc}]/u;

/** Where the member goes once the gate is clear: always a place inside the app. */
export function legalGateReturnTo({ query }: AppLocation): string {
  const { from = '' } = query;
  const path = parseLocation(from).path.replace(/\/$/, '');
  return from.startsWith('/') && !OTHER_HOST.test(from) && !NO_TARGETS.includes(path) ? from : '/dashboard';
}
