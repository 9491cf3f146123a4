import { expect, test } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { parseBoardPayload } from '~/domain/entities/BoardPayload';
import { BoardUnavailableException } from '~/domain/entities/BoardUnavailableException';
import { signIn } from '~/testing/session';
import { ApiWorkshopBoardRepository } from './ApiWorkshopBoardRepository';

test('a board travels once until something changes, each mode and workshop for itself', async () => {
  const { world } = await signIn();
  const board = new ApiWorkshopBoardRepository();
  const knownTag = () => world.requests.at(-1)!.headers['if-none-match'];
  const first = await board.fetch('workshop', '1');
  expect([first.columns.length, first.rows, knownTag()]).toEqual([6, [], undefined]);
  expect(await board.fetch('workshop', '1')).toBe(first);
  expect(knownTag()).toBeTruthy();

  const lobby = await board.fetch('lobby', '1');
  expect([lobby.columns, lobby.rows[0]!.plateMasked, knownTag()]).toEqual([
    [],
    expect.stringContaining('*'),
    undefined,
  ]);
  expect(await board.fetch('workshop', '2')).not.toBe(first);
  expect(knownTag()).toBeUndefined();

  world.serviceOrders.find(({ status }) => status === 'received')!.status = 'ready';
  const next = await board.fetch('workshop', '1');
  expect(next.columns[0]!.cards).toHaveLength(first.columns[0]!.cards.length - 1);
});

test('a workshop without a board is told so; whatever else answers is no board', async () => {
  const { network, world } = await signIn();
  const board = new ApiWorkshopBoardRepository();
  world.businesses[0]!.platform_capabilities = {};
  await expect(board.fetch('lobby', '1')).rejects.toEqual(
    new BoardUnavailableException('Atölye panosu paketinizde yok.'),
  );
  const answers: [Response, Error][] = [
    [
      Response.json({ message: 'x' }, { status: 404 }),
      new BoardUnavailableException('Atölye panosu şu an kullanılamıyor.'),
    ],
    [new Response(null, { status: 304 }), new FormatError('pano yükü')],
    [Response.json({ data: { mode: 'garage' } }), new FormatError('pano yükü')],
  ];
  for (const [answer, error] of answers) {
    network.intercept = () => answer;
    await expect(board.fetch('lobby', '1')).rejects.toEqual(error);
  }
});

test('a payload is read without what cannot be shown', () => {
  const flags = ['parts_pending', 'unknown', 'approval_pending'];
  const cards = [{ plate: '', late: 'true', eta: 'soon', flags }, 7];
  const json = { mode: 'workshop', overflow: 2.7, columns: [{ cards }, 'x'], rows: [{}] };
  const card = { plate: undefined, late: false, eta: undefined, flags: ['parts_pending', 'approval_pending'] };
  expect(parseBoardPayload(json)).toMatchObject({ overflow: 2, columns: [{ label: '', cards: [card] }], rows: [] });
  expect([-1, '3'].map((overflow) => parseBoardPayload({ mode: 'lobby', overflow })!.overflow)).toEqual([0, 0]);
});
