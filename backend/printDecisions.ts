import type { Call } from './api.ts';

/**
 * Whoever runs the demo decides for the platform's team as well: the links are printed where the server runs. The
 * address is that of the request; each decision has its own below it.
 */
export function printDecisions(c: Call, request: string, address: string, decisions: Readonly<Record<string, string>>) {
  console.info(`  ${request}:`);
  for (const [decision, label] of Object.entries(decisions)) {
    console.info(`    ${label.padEnd(12)}${new URL(`/api/${address}/${decision}`, c.req.url).href}`);
  }
}
