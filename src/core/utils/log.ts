/** A line for developers, in the debug output only: never shown, never sent. */
export function debugLog(line: string): void {
  if (import.meta.env.MODE === 'development') console.debug(line);
}
