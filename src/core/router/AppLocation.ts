/** Where in the app: a path and its query, such as "/orders/12?takip=1". */
export interface AppLocation {
  /** The whole text. */
  readonly location: string;
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
}

export function parseLocation(text: string): AppLocation {
  const [location = ''] = text.split('#', 1);
  const split = location.indexOf('?');
  // "/legal/" is "/legal", for the guards as for the table.
  const path = (split < 0 ? location : location.slice(0, split)).replace(/(.)\/+$/, '$1');
  const query = split < 0 ? {} : Object.fromEntries(new URLSearchParams(location.slice(split)));
  return { location, path, query };
}
