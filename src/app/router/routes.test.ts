import { expect, test } from 'vitest';
import { routes } from './routes';

test('every address leads to one page only: the first would hide the others', () => {
  const paths = routes.flatMap((node) => ('routes' in node ? node.routes : [node])).map(({ path }) => path);
  expect(paths.filter((path, i) => paths.indexOf(path) !== i)).toEqual([]);
});
