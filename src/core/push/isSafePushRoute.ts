/**
 * Whether a location that came from outside, with a push message for example, may be opened in the app.
 * Browsers drop tabs and line breaks from an address, which would make "/\t/host" another site.
 */
export function isSafePushRoute(location: string): boolean {
  return location.length <= 200 && /^\/(?!\/)/.test(location) && !/\.\.|:\/\/|[\\\t\r\n]/.test(location);
}
