import type { ComponentType } from 'react';
import { parseInteger } from '../utils/json';
import { page } from './page';
import type { Route } from './routes';

/** The page of one record, "/m/garaj/:id". Where the address names none, `otherwise` stands in its place. */
export function numberedPage(
  path: string,
  load: () => Promise<ComponentType<{ id: number }>>,
  otherwise: Route,
): Route {
  const record = page<string, { id: number }>(path, load, ({ params }) => ({ id: Number(params.id) }));
  return {
    ...record,
    build: (state) => (parseInteger(state.params.id ?? '') === undefined ? otherwise : record).build(state),
  };
}
