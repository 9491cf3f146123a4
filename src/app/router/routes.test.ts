import { expect, test } from 'vitest';
import { filledIn } from '../../../scripts/examples.mjs';
import { routes } from './routes';

const paths = routes.flatMap((node) => ('routes' in node ? node.routes : [node])).map(({ path }) => path);

test('every address leads to one page only: the first would hide the others', () => {
  expect(paths.filter((path, i) => paths.indexOf(path) !== i)).toEqual([]);
});

test('every address with an id has an example, by which tests and benchmarks open its page', () => {
  expect(paths.map(filledIn).filter((path) => path.includes(':'))).toEqual([]);
});
