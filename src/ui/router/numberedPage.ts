import type { ComponentType } from 'react';
import type { Route } from '~/core/router/routes';
import { parseInteger } from '~/core/utils/json';
import { page } from './page';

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
